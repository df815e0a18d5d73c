import { createResourceSelector } from "src/api";
import { Resource } from "src/core";

export const selectWalletBalance = createResourceSelector(Resource.WALLET_BALANCE);
