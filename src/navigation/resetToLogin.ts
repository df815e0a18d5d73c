import type { NavigationState, PartialState } from "@react-navigation/native";
import { loginRoutes, MainRoutes, ModalRoutes } from "./constants";
import { setProtectedRoute } from "./protection/protectedRoute";
import { getRootState, navigationDispatch } from "./service";
import { resetToLoginAction } from "./stackActions";
import type { RouteTarget } from "./types";

/** Each shows a moment of some longer task, and nothing when it is opened alone; the page beneath it leads there. */
const steps: ReadonlySet<string> = new Set([
  ...Object.values(ModalRoutes),
  ...loginRoutes,
  MainRoutes.FACETED_CHOICES_SCREEN,
  MainRoutes.AUTOCOMPLETE_LIST_SCREEN,
  MainRoutes.CATEGORIES,
  MainRoutes.QUICK_FILTERS,
  MainRoutes.FILTERS_SCREEN,
  MainRoutes.SORT_SCREEN,
  MainRoutes.LOCATIONS_FILTER,
  MainRoutes.QUICK_LOCATIONS_FILTER,
  MainRoutes.EXPLORE_LOCATIONS_FILTER,
  MainRoutes.SINGLE_SELECTION_LIST_SCREEN,
  MainRoutes.MAKE_MODEL_QUICK_FILTER,
  MainRoutes.CALENDAR_FILTER_SCREEN,
  MainRoutes.AGENCY_PROFILE_FILTERS,
  MainRoutes.MY_ADS_FILTERS_SCREEN,
  MainRoutes.PROTOOL_AD_FILTERS,
  MainRoutes.PROTOOL_LEAD_FILTERS,
  MainRoutes.PREVIEW_AD,
  MainRoutes.SELL_DELIVERY_DETAILS,
  MainRoutes.SELL_REVIEW_SELLER_DETAILS,
  MainRoutes.POST_AD_LOADING,
  MainRoutes.POST_AD_ERROR,
  MainRoutes.APPLY_PACKAGE_ERROR,
  MainRoutes.APPLY_PACKAGES_AFTER_BUY,
  MainRoutes.PAYMENT_SELECTION,
  MainRoutes.PAYMENT_SUCCESS,
  MainRoutes.CONFIRM_DELIVERY,
  MainRoutes.SUCCESS_DELIVERY_REQUEST,
  MainRoutes.SHARE_LOCATION,
  MainRoutes.CAPTCHA,
  MainRoutes.USER_VERIFICATION_VERIFY_PHONE,
  MainRoutes.USER_VERIFICATION_OTP,
  MainRoutes.USER_VERIFICATION_EDIT_PHONE,
  MainRoutes.USER_VERIFICATION_SCAN_DOCUMENTS,
  MainRoutes.USER_VERIFICATION_PREVIEW_DOCUMENTS,
  MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE,
  MainRoutes.USER_VERIFICATION_SELFIE_EXAMPLE_SCREEN,
  MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE,
  MainRoutes.USER_VERIFICATION_PREVIEW_FACE_IMAGE,
  MainRoutes.USER_VERIFICATION_PROFILE_DETAILS,
]);

type OpenRoute = NavigationState["routes"][number] | PartialState<NavigationState>["routes"][number];

const findInner = ({ state }: OpenRoute): OpenRoute | undefined => state?.routes[state.index ?? 0];

/** The route so that it opens again on the screen that is open in it. */
function toTarget(route: OpenRoute): { name: string; params?: object } {
  const { name, params } = route;
  const inner = findInner(route);
  if (!inner) {
    return { name, params };
  }
  const { name: screen, params: innerParams } = toTarget(inner);
  return { name, params: { ...params, screen, params: innerParams } };
}

function findInterruptedPage(state: NavigationState | undefined): RouteTarget | undefined {
  const route = state?.routes.findLast(({ name }) => !steps.has(name));
  const page = route?.name === MainRoutes.TAB ? findInner(route) : route;
  return page && (toTarget(page) as RouteTarget);
}

/** Where a session ends that the server does not continue. The same person returns from there to the present page. */
export function navigationResetToLogin(userExternalID: string | undefined): void {
  const page = findInterruptedPage(getRootState());
  if (page && userExternalID) {
    setProtectedRoute({ ...page, userExternalID });
  }
  navigationDispatch(resetToLoginAction);
}
