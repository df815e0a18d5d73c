import { useClearAd } from "src/ad/record";
import { AdDetailsBackAction } from "src/core";
import { keepOnlyTabRoutes, useNavigation } from "src/navigation";

/** What the back control of an ad page does. */
export function useAdDetailsBackAction(backAction?: AdDetailsBackAction): () => void {
  const navigation = useNavigation();
  const clearAd = useClearAd();
  return () => {
    if (backAction === AdDetailsBackAction.CLEAR_SELL_ROUTES) {
      navigation.dispatch(keepOnlyTabRoutes);
      return;
    }
    if (backAction === AdDetailsBackAction.GO_BACK_AND_CLEAR_AD) {
      clearAd();
    }
    navigation.goBack();
  };
}
