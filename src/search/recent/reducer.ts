import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const lastSearchReducer = createResourceReducer(Resource.LAST_SEARCH_FILTERS).reducer;
