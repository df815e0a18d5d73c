import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import { Resource, select, watchLatest } from "src/core";
import type { Order } from "src/domain";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { AdPackageConsumptionActions } from "../actions";

const fetchPackageConsumption = createKordaFetchResourceSaga(
  Resource.AD_PACKAGE_CONSUMPTION,
  AdPackageConsumptionActions,
);

export function* adPackageConsumptionLoader({ order }: { order: Order }): SagaGenerator<void> {
  const params = { productPurchaseID: String(order.id), userExternalID: yield* select(selectUserExternalID) };
  yield* call(
    fetchPackageConsumption,
    loadResource(Resource.AD_PACKAGE_CONSUMPTION, ResourceFetchReason.FOREGROUND_REFRESH, params),
  );
}

export function* packageConsumptionSaga(): SagaGenerator<void> {
  yield* watchLatest(AdPackageConsumptionActions.FETCH, fetchPackageConsumption);
}
