import { selectEnableBuyBusinessPackages } from "src/api";
import type { RootState } from "src/core";
import { selectIsUserDalmericAgent, selectIsUserProAgent } from "src/session";

/** Agents get their packages from their agency. */
export const selectShowBuyBusinessPackages = (state: RootState): boolean =>
  selectEnableBuyBusinessPackages(state) && !selectIsUserProAgent(state) && !selectIsUserDalmericAgent(state);
