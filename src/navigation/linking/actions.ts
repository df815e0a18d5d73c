import { DeepLinkNavigationActions } from "./constants";
import type { DeepLinkNavigateAction } from "./types";

export const deepLinkNavigate = (
  url?: string | null,
  clearExistingRoutes?: boolean,
): DeepLinkNavigateAction => ({ type: DeepLinkNavigationActions.NAVIGATE, url, clearExistingRoutes });
