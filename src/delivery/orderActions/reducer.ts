import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const offerActionsReducer = createResourceReducer(Resource.OFFER_ACTION).reducer;
