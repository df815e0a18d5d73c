import { useEffect, useState } from "react";
import { selectEnableNotSupportedBanner } from "src/api";
import { useBrandName } from "src/api/settings";
import { _, BRANDING, now, Storage, StorageKeys, useStore } from "src/core";
import { Toast } from "src/generic";
import { system } from "src/platform/system";
import { useShouldShowBanner } from "./useShouldShowBanner";

const OLDEST_SUPPORTED = { android: 21, ios: 11 };
const QUIET_DAYS = 3;
const VISIBILITY_TIME = 10_000;

const isUnsupported = () => Number.parseFloat(String(system.osVersion)) < OLDEST_SUPPORTED[system.os];

/** Tells people with an old system that updates will not reach them. */
export function NoSupportBanner(): null {
  const store = useStore();
  const [isCalledFor] = useState(() => isUnsupported() && selectEnableNotSupportedBanner(store.getState()));
  const isDue = useShouldShowBanner(isCalledFor, StorageKeys.NO_SUPPORT_BANNER, QUIET_DAYS);
  const brandName = useBrandName();
  useEffect(() => {
    if (isDue) {
      void Storage.storeData(StorageKeys.NO_SUPPORT_BANNER, now());
      const platformName = system.isIOS ? _("iOS 11.0") : _("Android 5");
      const url = BRANDING.canonicalUrl.replace(/^https:\/\//, "");
      Toast.show({
        type: "fullWidth",
        visibilityTime: VISIBILITY_TIME,
        text1: _("New updates require {platformName} or later.", { platformName }),
        text2: _("No worries, you can still use the current version or visit {brandName} website at {url}", {
          brandName,
          url,
        }),
      });
    }
  }, [isDue, brandName]);
  return null;
}
