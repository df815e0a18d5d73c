import { learnLatestAds } from "src/api/latestAds";
import { type NexilAction, NexilFSAType, type Payloads } from "src/chatsdk/actions";
import { readEach, watchEvery } from "src/core";
import { transformFullAd, transformFullAdToLiteAd } from "src/domain";
import { put, type SagaGenerator } from "typed-redux-saga";

/** The chat looks its ads up as nobody in particular, so these records say of an ad only what a search hit does. */
function* shareLookedUpAds({
  payload: { response },
}: NexilAction<Payloads["rpcLoadAdsByXIDSuccess"]>): SagaGenerator<void> {
  const ads = readEach(response, (document) => transformFullAdToLiteAd(transformFullAd(document)));
  yield* put(learnLatestAds(ads));
}

export function* adLookupsSaga(): SagaGenerator<void> {
  yield* watchEvery(NexilFSAType.rpcLoadAdsByXIDSuccess, shareLookedUpAds);
}
