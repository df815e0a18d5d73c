import { API, createKordaFetchResourceSaga, selectAPI } from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { PaymentsActions } from "../actions";

export const fetchPaymentsSaga = createKordaFetchResourceSaga(Resource.PAYMENTS, PaymentsActions);

/** Whether the order is among the user's newest payments. */
export function* isPaid(orderExternalID: string): SagaGenerator<boolean> {
  const client = yield* selectAPI(API.KORDA);
  const userExternalID = (yield* select(selectUserExternalID)) ?? "";
  const newest = yield* call([client, client.payments], { userExternalID, ascending: true });
  return newest.results.some((payment) => String(payment.orderExternalID) === orderExternalID);
}

export function* paymentsSaga(): SagaGenerator<void> {
  yield* watchLatest(PaymentsActions.FETCH, fetchPaymentsSaga);
}
