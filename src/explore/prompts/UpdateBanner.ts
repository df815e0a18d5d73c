import { useEffect } from "react";
import { useShouldShowUpdateBanner } from "src/api";
import { _, BRANDING, now, Storage, StorageKeys } from "src/core";
import { useOpenLink } from "src/generic";
import { alerts } from "src/platform/alerts";
import { useShouldShowBanner } from "./useShouldShowBanner";

const saveShownTime = () => void Storage.storeData(StorageKeys.UPDATE_BANNER_SHOW_TIME, now());

/** Offers a newer version. Only an answer keeps it quiet for some days. */
export function UpdateBanner(): null {
  const isOld = useShouldShowUpdateBanner();
  const isDue = useShouldShowBanner(
    isOld,
    StorageKeys.UPDATE_BANNER_SHOW_TIME,
    BRANDING.updateBannerDaysInterval,
  );
  const openStore = useOpenLink(BRANDING.marketURL);
  useEffect(() => {
    if (isDue) {
      const update = () => {
        saveShownTime();
        void openStore();
      };
      alerts.alert(
        _("You’re using an older app version"),
        _("Update your app to enjoy the latest features and improvements"),
        [
          { text: _("Update now"), onPress: update },
          { text: _("Maybe later"), onPress: saveShownTime },
        ],
        { cancelable: true },
      );
    }
  }, [isDue, openStore]);
  return null;
}
