import { createKordaFetchResourceSaga, createResourceReducer, createResourceSelector } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";

export const { reducer: deliveryConstraintsReducer, actions: DeliveryConstraintsActions } =
  createResourceReducer(Resource.DELIVERY_CONSTRAINTS);

/** What the delivery service takes: weights, sizes and prices. */
export const selectDeliveryConstraints = createResourceSelector(Resource.DELIVERY_CONSTRAINTS);

export const fetchDeliveryConstraintsSaga = createKordaFetchResourceSaga(
  Resource.DELIVERY_CONSTRAINTS,
  DeliveryConstraintsActions,
);

export function* deliveryConstraintsSaga(): SagaGenerator<void> {
  yield* watchLatest(DeliveryConstraintsActions.FETCH, fetchDeliveryConstraintsSaga);
}
