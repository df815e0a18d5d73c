import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: localSavedAccountsReducer } = createResourceReducer(Resource.LOCAL_SAVED_ACCOUNTS);
