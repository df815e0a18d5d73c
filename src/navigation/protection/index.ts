export { checkRestrictedRoutes } from "./checkRestrictedRoutes";
export { clearProtectedRoute, getProtectedRoute, setProtectedRoute } from "./protectedRoute";
export { selectNeedsSignIn, selectSignInRoute } from "./signIn";
export {
  type ProtectedNavigation,
  prepareSignIn,
  useNavigation,
  useProtectedNavigation,
} from "./useNavigation";
