import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { PaymentsActions } from "../actions";

export const fetchPaymentsSaga = createKordaFetchResourceSaga(Resource.PAYMENTS, PaymentsActions);

export function* paymentsSaga(): SagaGenerator<void> {
  yield* watchLatest(PaymentsActions.FETCH, fetchPaymentsSaga);
}
