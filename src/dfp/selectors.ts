import type { RootState } from "src/core";

export const selectDfpState = (state: RootState) => state.dfp;
export const selectVisibleIndices = (state: RootState) => selectDfpState(state).visibleIndices;
