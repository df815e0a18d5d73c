import { system } from "src/platform/system";

interface MarketApp {
  /** The package's name on Android. */
  bundleID: string;
  /** The number in Apple's store. */
  appStoreID: string;
}

const APPLE_STORE = "itms-apps://apps.apple.com/us/app";

/** The link that opens an app's page in the phone's store. */
export const useMarketURL = ({ bundleID, appStoreID }: MarketApp): string =>
  system.isIOS ? `${APPLE_STORE}/id${appStoreID}?mt=8` : `market://details?id=${bundleID}`;
