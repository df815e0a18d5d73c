import { eventually } from "src/core/testing";
import "src/platform/testing";
import { applyMiddleware, combineReducers, createStore } from "redux";
import createSagaMiddleware from "redux-saga";
import { API, LocalStorageAPI, loadResource } from "src/api";
import { Resource, Storage, StorageKeys } from "src/core";
import { expect, it } from "vitest";
import { selectFontSizeModifier, setFontSizeModifier, userPreferencesReducer, userPreferencesSaga } from ".";

function start() {
  const sagas = createSagaMiddleware({ context: { [API.LOCAL_STORAGE]: new LocalStorageAPI() } });
  const store = createStore(
    combineReducers({ [Resource.USER_PREFERENCES]: userPreferencesReducer }),
    applyMiddleware(sagas),
  );
  sagas.run(userPreferencesSaga);
  return store;
}

it("keeps the font size for the next start, beside what else is stored", async () => {
  await Storage.storeData(StorageKeys.USER_PREFERENCES, { fontSizeModifier: 1, density: "high" });
  const store = start();
  expect(selectFontSizeModifier(store.getState())).toBe(0);
  store.dispatch(loadResource(Resource.USER_PREFERENCES));
  await eventually(() => expect(selectFontSizeModifier(store.getState())).toBe(1));

  store.dispatch(setFontSizeModifier(2));
  store.dispatch(setFontSizeModifier(3));
  expect(selectFontSizeModifier(store.getState())).toBe(3);
  await eventually(async () =>
    expect(await Storage.getData(StorageKeys.USER_PREFERENCES)).toEqual({
      fontSizeModifier: 3,
      density: "high",
    }),
  );
});
