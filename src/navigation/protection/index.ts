export { checkRestrictedRoutes } from "./checkRestrictedRoutes";
export { clearProtectedRoute, getProtectedRoute, setProtectedRoute } from "./protectedRoute";
export { selectNeedsSignIn, selectSignInRoute } from "./signIn";
export { type ProtectedNavigation, useNavigation, useProtectedNavigation } from "./useNavigation";
