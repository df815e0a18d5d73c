import {
  API,
  createKordaFetchResourceSaga,
  loadResource,
  ResourceFetchReason,
  resetResource,
  selectAPI,
} from "src/api";
import { _, Resource, select, watchLatest, watchLeading } from "src/core";
import { type Ad, type AdProductCreditCost, AdUtils, AdVirtualState, CreditsUtils } from "src/domain";
import { Toast } from "src/generic/toast";
import { withResourceLoadingModal } from "src/modals";
import { goToPreviewAdAction, navigate, navigationDispatch, ProtoolRoutes } from "src/navigation";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { agencyAdsChanged } from "../ads/actions";
import { creditInfoScreenLoader } from "../consumption/sagas";
import { loadBalance } from "../credits/sagas";
import { selectAvailableCredits } from "../credits/selectors";
import { AdProductCreditCostsActions, type consumeCredits } from "./actions";

const KEY = Resource.AD_PRODUCT_CREDIT_COSTS;
const READING_TIME = 10_000;

export const fetchAdProductCreditCosts = createKordaFetchResourceSaga(KEY, AdProductCreditCostsActions);

function withProducts(ad: Ad, costs: readonly AdProductCreditCost[]): Ad {
  const product = AdUtils.productTypeToAdProduct(CreditsUtils.getProductFromAdProductCreditCosts(costs));
  return { ...ad, virtualState: AdVirtualState.MODERATION_PENDING, ...(product && { product }) };
}

function showFailure(ad: Ad): void {
  navigationDispatch(goToPreviewAdAction({ ad }));
  const onActionPress = () => {
    navigate(ProtoolRoutes.ADS);
    Toast.hide();
  };
  Toast.show({
    type: "error",
    text1: _("Oops, we couldn't proceed with your action"),
    text2: _("Please try again later"),
    visibilityTime: READING_TIME,
    props: { buttonActionText: _("Go to My Ads"), onActionPress },
  });
}

/** Also after a failure: a request whose answer was lost may have been carried out. */
function* refreshAfterConsumption(): SagaGenerator<void> {
  yield* put(resetResource(KEY));
  yield* put(agencyAdsChanged());
  yield* creditInfoScreenLoader();
}

function* consumeCreditsSaga({
  ad,
  adProductCreditCosts,
}: ReturnType<typeof consumeCredits>): SagaGenerator<void> {
  const creditsBefore = yield* select(selectAvailableCredits);
  yield* withResourceLoadingModal(function* consume() {
    try {
      const api = yield* selectAPI(API.KORDA);
      yield* call([api, api.consumeAdProductCredit], {
        adExternalID: ad.externalID,
        adProductCreditCostExternalIDs: adProductCreditCosts.map(({ externalID }) => externalID),
      });
      navigationDispatch(
        goToPreviewAdAction({
          ad: withProducts(ad, adProductCreditCosts),
          adProductCreditCosts,
          creditsBefore,
        }),
      );
    } catch {
      showFailure(ad);
    }
  });
  yield* refreshAfterConsumption();
}

export function* creditsSaga(): SagaGenerator<void> {
  yield* watchLatest(AdProductCreditCostsActions.FETCH, fetchAdProductCreditCosts);
  yield* watchLeading(AdProductCreditCostsActions.CONSUME, consumeCreditsSaga);
}

export function* creditsConsumptionLoader({ ad }: { ad: Ad }): SagaGenerator<void> {
  yield* put(loadResource(KEY, ResourceFetchReason.FULL_FOREGROUND_REFRESH, { adExternalID: ad.externalID }));
  yield* loadBalance();
}
