import { useCallback } from "react";
import { selectEnableProtool } from "src/api";
import { CreditsConsumptionAction, useStore } from "src/core";
import type { Ad } from "src/domain";
import { MainRoutes, useNavigation } from "src/navigation";
import { activateAd, handleBuyOrApplyPackageForAd } from "src/packages/actions";
import { selectIsCreditBasedUser } from "src/session";

/** Posts a limited ad with a free post. */
export function usePostAdNow(ad: Ad): () => void {
  const { dispatch } = useStore();
  return useCallback(() => void dispatch(activateAd(ad)), [dispatch, ad]);
}

function usePayForAd(
  ad: Ad,
  replaceScreen: boolean | undefined,
  action: CreditsConsumptionAction,
): () => void {
  const { dispatch, getState } = useStore();
  const navigation = useNavigation();
  return useCallback(() => {
    if (selectEnableProtool(getState()) && selectIsCreditBasedUser(getState())) {
      navigation.navigate(MainRoutes.CREDITS_CONSUMPTION, { ad, action });
    } else {
      dispatch(handleBuyOrApplyPackageForAd(ad, replaceScreen));
    }
  }, [dispatch, getState, navigation, ad, replaceScreen, action]);
}

/** Promotes the ad, with credits or with a package. */
export const useNavigateToSellFaster = (ad: Ad, replaceScreen?: boolean) =>
  usePayForAd(ad, replaceScreen, CreditsConsumptionAction.PROMOTE);

/** Posts an ad beyond the free ones, with credits or with a package. */
export const useNavigateToPostNowWithLimitExceeded = (ad: Ad, replaceScreen?: boolean) =>
  usePayForAd(ad, replaceScreen, CreditsConsumptionAction.POST);
