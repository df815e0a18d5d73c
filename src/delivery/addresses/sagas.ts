import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { AddressesAction } from "./actions";

const fetchAddresses = createKordaFetchResourceSaga(Resource.ADDRESS_INFORMATION, AddressesAction);

export function* addressesSaga(): SagaGenerator<void> {
  yield* watchLatest(AddressesAction.FETCH, fetchAddresses);
}
