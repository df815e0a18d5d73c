import { createSelector } from "reselect";
import { Resource, type TolvikAuthScheme } from "src/core";
import { createResourceSelector } from "../resource/selectors";
import type { TolvikState } from "./reducer";

const selectSlice = (state: object) =>
  (state as { [Resource.TOLVIK_CHALLENGE]?: TolvikState })[Resource.TOLVIK_CHALLENGE];

export const selectTolvikChallenge = createResourceSelector<string>(Resource.TOLVIK_CHALLENGE);

export const selectTolvikFetchError = createSelector([selectSlice], (slice) => slice?.fetch.error ?? null);

export const selectRequiredTolvikAuthScheme = createSelector(
  [selectSlice],
  (slice): TolvikAuthScheme | null => slice?.requiredAuthSchemes?.[0] ?? null,
);
