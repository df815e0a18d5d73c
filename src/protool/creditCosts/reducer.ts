import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const adProductCreditCostsReducer = createResourceReducer(Resource.AD_PRODUCT_CREDIT_COSTS).reducer;
