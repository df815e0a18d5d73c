import { eventually } from "src/core/testing";
import "src/platform/testing";
import { loadResource } from "src/api";
import { createTestStore } from "src/api/testing";
import { Resource, Storage, StorageKeys } from "src/core";
import { expect, it } from "vitest";
import { selectFontSizeModifier, setFontSizeModifier, userPreferencesReducer, userPreferencesSaga } from ".";

it("keeps the font size for the next start, beside what else is stored", async () => {
  await Storage.storeData(StorageKeys.USER_PREFERENCES, { fontSizeModifier: 1, density: "high" });
  const { store } = createTestStore({
    reducers: { [Resource.USER_PREFERENCES]: userPreferencesReducer },
    sagas: [userPreferencesSaga],
  });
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
