import {
  createKordaFetchResourceSaga,
  loadResource,
  ResourceFetchReason,
  selectShouldHideWallet,
} from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { selectIsUserProAgent, selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { WalletActions } from "../actions";

const fetchWalletSaga = createKordaFetchResourceSaga(Resource.WALLET_BALANCE, WalletActions);

/** Refreshes the balance in the background, for users who have a wallet. */
export function* fetchWalletBalance(): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (userExternalID && !(yield* select(selectIsUserProAgent)) && !(yield* select(selectShouldHideWallet))) {
    yield* call(
      fetchWalletSaga,
      loadResource(Resource.WALLET_BALANCE, ResourceFetchReason.BACKGROUND_REFRESH, { userExternalID }),
    );
  }
}

export function* walletSaga(): SagaGenerator<void> {
  yield* watchLatest(WalletActions.FETCH, fetchWalletSaga);
}
