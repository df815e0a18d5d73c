import "src/platform/testing";
import { Resource } from "src/core";
import { take } from "typed-redux-saga";
import { expect, it } from "vitest";
import { createStore } from "./createStore";
import { ignoredActions } from "./ignoredActions";
import { editionSagas, rootSagas } from "./sagas";

it("has a slice for every state key and starts every saga", () => {
  const keys = Object.keys(createStore().store.getState());
  expect(keys).toHaveLength(79);
  const without = [Resource.FILTER_VALUES, Resource.LOCATIONS, Resource.PERSONAL_ADS];
  expect(Object.values(Resource).filter((key) => !keys.includes(key))).toEqual(without);
  expect(rootSagas.length + editionSagas.length).toBe(92);
});

it("keeps commands from the reducers, not from the sagas", () => {
  const reduced: string[] = [];
  const heard: unknown[] = [];
  const { store, runSaga } = createStore({
    reducers: {
      log(state = null, { type }) {
        reduced.push(type);
        return state;
      },
    },
  });
  runSaga(function* () {
    while (true) {
      heard.push((yield* take("*")).type);
    }
  });
  reduced.length = 0;
  const types = ["CATEGORIES/FETCH/INIT", "USERPROFILE/SET_FILTERS_FROM_PARAMS", "USERPROFILE/SET_FILTERS"];
  for (const type of types) {
    store.dispatch({ type });
  }
  expect(ignoredActions.size).toBe(147);
  expect(heard).toEqual(types);
  expect(reduced).toEqual(["USERPROFILE/SET_FILTERS"]);
});
