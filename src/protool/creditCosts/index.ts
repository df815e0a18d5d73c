import { actionsOfResource, createKordaFetchResourceSaga, createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";

const KEY = Resource.AD_PRODUCT_CREDIT_COSTS;

/** What each product costs in credits, for the ad that was last asked about. */
export const selectAdProductCreditCosts = createResourceSelector(KEY, EMPTY_ARRAY);

export const fetchAdProductCreditCosts = createKordaFetchResourceSaga(KEY, actionsOfResource(KEY));
