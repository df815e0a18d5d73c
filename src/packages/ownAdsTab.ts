import { MainTabRoutes, navigationDispatch, resetToDeepLinkingScreen } from "src/navigation";

/** Leaves only the tabs, on the one with the user's ads, so that back cannot lead into a finished purchase. */
export function resetToOwnAds(showsProTool: boolean): void {
  navigationDispatch(resetToDeepLinkingScreen(showsProTool ? MainTabRoutes.PROTOOL : MainTabRoutes.MY_ADS));
}
