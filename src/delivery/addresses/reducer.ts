import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const addressesReducer = createResourceReducer(Resource.ADDRESS_INFORMATION).reducer;
