import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const adPackageConsumptionReducer = createResourceReducer(Resource.AD_PACKAGE_CONSUMPTION).reducer;
