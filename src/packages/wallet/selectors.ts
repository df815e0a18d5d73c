import { anyLoad, createResourceSelector, selectIsLoadingResource } from "src/api";
import { Resource } from "src/core";

export const selectWalletBalance = createResourceSelector(Resource.WALLET_BALANCE);
export const selectIsLoadingWallet = selectIsLoadingResource(Resource.WALLET_BALANCE, anyLoad);
