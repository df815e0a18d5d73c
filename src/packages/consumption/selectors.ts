import { EMPTY_ARRAY, type RootState } from "src/core";

export const selectPackageConsumptionResults = (state: RootState) =>
  state.adPackageConsumption.data?.results ?? EMPTY_ARRAY;
