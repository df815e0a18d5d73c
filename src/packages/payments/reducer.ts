import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const paymentsReducer = createResourceReducer(Resource.PAYMENTS).reducer;
