import { useCallback } from "react";
import { preloadedResources } from "../constants";
import { hydrateStoreKey, Storage, StorageKeys } from "../storage";
import { i18n } from "./i18n";
import { ensureRTL, restartApp } from "./restart";

/** Stores the language, drops the stored copies that hold texts of the old one, and restarts the app. */
export async function setLanguage(language: string): Promise<void> {
  if (language === i18n.language) {
    return;
  }
  await Promise.all([
    Storage.storeData(StorageKeys.LANGUAGE, language),
    Storage.removeItems(preloadedResources.map(hydrateStoreKey)),
  ]);
  ensureRTL(language);
  restartApp();
}

export const useSetLanguage = () => useCallback(setLanguage, []);
