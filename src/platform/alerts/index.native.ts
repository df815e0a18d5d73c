// biome-ignore lint/correctness/useReactNativePlatformComponents: the toolkit has it on both systems and loads it on use.
import { ActionSheetIOS, Alert, Platform } from "react-native";
import { androidAlerts } from "./androidAlerts";
import type { Alerts } from "./types.ts";

export type * from "./types.ts";

const iosAlerts: Alerts = {
  alert: (title, message, buttons) => Alert.alert(title, message, buttons && [...buttons]),
  showActionSheet: (sheet, onSelect) =>
    ActionSheetIOS.showActionSheetWithOptions({ ...sheet, options: [...sheet.options] }, onSelect),
};

export const alerts: Alerts = Platform.OS === "ios" ? iosAlerts : androidAlerts;
