import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const packageOffersReducer = createResourceReducer(Resource.PACKAGE_OFFERS).reducer;
