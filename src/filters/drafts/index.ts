export * from "./actions";
export { CalendarFilter } from "./components/CalendarFilter";
export { DateQuickFilter } from "./components/DateQuickFilter";
export { DraftCategoryFilter } from "./components/DraftCategoryFilter";
export { Filter } from "./components/Filter";
export { TextInputFilter, type TextInputFilterProps } from "./components/TextInputFilter";
export { formatDateRange } from "./dateRange";
export { useDateChange, useDateRangeDisplayValue, useDraftFilterValue } from "./hooks";
export { createDraftFiltersReducer } from "./reducer";
export {
  createResetDraftFiltersSaga,
  createSetDraftFilterFromFieldSaga,
  createSetDraftFiltersFromParamsSaga,
  startDraft,
  watchDraft,
  watchFilters,
} from "./sagas";
export * from "./selectors";
export type * from "./types";
