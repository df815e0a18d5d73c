/*
 * Reads the settings from the saga context and lays them over the defaults, which stand alone
 * without any.
 */
import { type AppSettings, defaultSettings } from "src/api/settings";
import { SagaContextKeys } from "src/core";
import { getContext, type SagaGenerator } from "typed-redux-saga";

export function* getEditionSettings(): SagaGenerator<AppSettings> {
  const settings = yield* getContext<Partial<AppSettings> | undefined>(SagaContextKeys.SETTINGS);
  return { ...defaultSettings, ...settings };
}
