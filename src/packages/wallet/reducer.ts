import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const walletReducer = createResourceReducer(Resource.WALLET_BALANCE).reducer;
