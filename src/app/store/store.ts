import { defaultSettings } from "src/api/settings";
import { SagaContextKeys } from "src/core";
import { editionSettings } from "src/vendoro/settings";
import { createStore } from "./createStore";
import { editionSagas } from "./sagas";
import { createShell } from "./shell";

const { store, runSagas, runSaga } = createStore({
  context: { [SagaContextKeys.SETTINGS]: { ...defaultSettings, ...editionSettings }, ...createShell() },
  sagas: editionSagas,
});

runSagas();

/** The one store of a run. Loading this module starts every saga. */
export const Store = store;
export { runSaga };
