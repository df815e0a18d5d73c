import { createResourceSelector } from "src/api";
import { Resource } from "src/core";

export const selectPayments = createResourceSelector(Resource.PAYMENTS);
