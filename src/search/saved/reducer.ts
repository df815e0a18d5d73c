import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const savedSearchesReducer = createResourceReducer(Resource.SAVED_SEARCHES).reducer;
