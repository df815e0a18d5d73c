import { createSelector } from "reselect";
import type { RootState } from "src/core";
import { Resource, type TolvikAuthScheme } from "src/core";
import { createResourceSelector } from "../resource/selectors";

const selectSlice = (state: RootState) => state[Resource.TOLVIK_CHALLENGE];

export const selectTolvikChallenge = createResourceSelector(Resource.TOLVIK_CHALLENGE);

export const selectTolvikFetchError = createSelector([selectSlice], (slice) => slice?.fetch.error ?? null);

export const selectRequiredTolvikAuthScheme = createSelector(
  [selectSlice],
  (slice): TolvikAuthScheme | null => slice?.requiredAuthSchemes?.[0] ?? null,
);
