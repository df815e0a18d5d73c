import { createTestStore } from "src/api/testing";
import { DraftFiltersType, watchLatest } from "src/core";
import "src/platform/testing";
import { beforeEach, describe, expect, it } from "vitest";
import {
  applyDraftFilters,
  clearFilters,
  removeFilter,
  resetDraftFilters,
  setAppliedFilters,
  setDraftFilterForField,
  setDraftFilters,
  setDraftFiltersFromParams,
} from "./actions";
import { createQuickRange, DateQuickOption, findQuickOption, moveRange } from "./dateRange";
import { createDraftFiltersReducer } from "./reducer";
import {
  createResetDraftFiltersSaga,
  createSetDraftFilterFromFieldSaga,
  createSetDraftFiltersFromParamsSaga,
} from "./sagas";

const { PRO_TOOL_AGENTS: key, MY_ADS } = DraftFiltersType;

function setUp() {
  const { reducer, actions } = createDraftFiltersReducer(key);
  return createTestStore({
    reducers: { [key]: reducer, [MY_ADS]: createDraftFiltersReducer(MY_ADS).reducer },
    sagas: [
      function* () {
        yield* watchLatest(actions.SET_FILTERS_FROM_PARAMS, createSetDraftFiltersFromParamsSaga(key));
        yield* watchLatest(actions.SET_FILTER_FOR_FIELD, createSetDraftFilterFromFieldSaga(key));
        yield* watchLatest(actions.RESET_FILTERS, createResetDraftFiltersSaga(key));
      },
    ],
  }).store;
}

describe("a draft of filters", () => {
  let store: ReturnType<typeof setUp>;
  const slice = () => store.getState()[key];
  beforeEach(() => {
    store = setUp();
  });

  it("grows with each choice and is applied as a whole", () => {
    store.dispatch(setDraftFiltersFromParams(key, { search: " bmw ", status: "active" }));
    const colour = { attribute: "colour", filterType: "multiple_choice" } as const;
    store.dispatch(setDraftFilterForField(key, colour, "red"));
    const filters = { search: " bmw ", status: "active", colour: ["red"] };
    expect(slice()).toEqual({ draftFilters: filters, appliedFilters: null });
    store.dispatch(applyDraftFilters(key));
    store.dispatch(setDraftFiltersFromParams(key, { status: null }));
    expect(slice()).toEqual({ draftFilters: { ...filters, status: null }, appliedFilters: filters });
    expect(store.getState()[MY_ADS]).toEqual({ draftFilters: null, appliedFilters: null });
  });

  it("is emptied choice by choice, and stays none when it was none", () => {
    store.dispatch(resetDraftFilters(key));
    expect(slice().draftFilters).toBeNull();
    store.dispatch(setDraftFilters(key, { category: { id: 1 }, search: "x" }));
    store.dispatch(resetDraftFilters(key));
    expect(slice().draftFilters).toEqual({ category: null, search: null });
    store.dispatch(setDraftFilters(key, {}));
    expect(slice().draftFilters).toBeNull();
  });

  it.each([
    ["agents", "a", { agents: ["b"], category: { id: 1 } }],
    ["agents", undefined, { agents: null, category: { id: 1 } }],
    ["category", undefined, { agents: ["a", "b"], category: null }],
  ])("loses the applied filter %s with the value %s", (attribute, value, applied) => {
    store.dispatch(setAppliedFilters(key, { agents: ["a", "b"], category: { id: 1 } }));
    store.dispatch(removeFilter(key, attribute, value));
    expect(slice()).toEqual({ draftFilters: null, appliedFilters: applied });
  });

  it("is forgotten but for what is preserved", () => {
    store.dispatch(setDraftFilters(key, { status: "sold", search: "x" }));
    store.dispatch(applyDraftFilters(key));
    store.dispatch(clearFilters(key, ["status"]));
    expect(slice()).toEqual({ draftFilters: { status: "sold" }, appliedFilters: { status: "sold" } });
    store.dispatch(clearFilters(key));
    expect(slice()).toEqual({ draftFilters: null, appliedFilters: null });
  });
});

const range = (start: string, end: string | null = null) => ({ start, end });

it.each([
  [null, "2026-03-05", range("2026-03-05")],
  [range("2026-03-05", "2026-03-09"), "2026-03-05", null],
  [range("2026-03-05", "2026-03-09"), "2026-03-09", range("2026-03-05")],
  [range("2026-03-05", "2026-03-09"), "2026-02-28", range("2026-02-28")],
  [range("2026-03-05", "2026-03-09"), "2026-03-07", range("2026-03-05", "2026-03-07")],
  [range("2026-03-05"), "2027-01-01", range("2026-03-05", "2027-01-01")],
])("a range of %j becomes another after a tap on %s", (before, day, after) => {
  expect(moveRange(before, day)).toEqual(after);
});

it("finds a preset by its length, whenever it was chosen", () => {
  // The night in which clocks go forward lies in between, and it is late.
  const lastWeek = createQuickRange(DateQuickOption.LAST_WEEK, new Date(2026, 2, 31, 23, 59));
  expect(lastWeek).toEqual(range("2026-03-24", "2026-03-31"));
  expect(findQuickOption(lastWeek)).toBe(DateQuickOption.LAST_WEEK);
  expect(findQuickOption(range("2025-03-05", "2026-03-05"))).toBe(DateQuickOption.LAST_YEAR);
  expect(findQuickOption(range("2026-03-05", "2026-03-06"))).toBeUndefined();
  expect(findQuickOption(range("2026-03-05"))).toBeUndefined();
});
