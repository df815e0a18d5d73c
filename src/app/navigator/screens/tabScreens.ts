import { MainTabRoutes } from "src/navigation/constants";
import { pendingScreen } from "../../pending";
import type { ScreenEntry } from "../screenEntry";

/** The bottom tabs in their order; "protool" stands in place of "myAds" for users of the business tool. */
export const tabScreens: readonly ScreenEntry[] = [
  pendingScreen("explore", MainTabRoutes.EXPLORE),
  pendingScreen("screens", MainTabRoutes.CHAT_INBOX),
  pendingScreen("navigation", MainTabRoutes.PLACEHOLDER_SELL),
  pendingScreen("protool", MainTabRoutes.PROTOOL),
  pendingScreen("screens", MainTabRoutes.MY_ADS),
  pendingScreen("screens", MainTabRoutes.MY_ACCOUNT),
];
