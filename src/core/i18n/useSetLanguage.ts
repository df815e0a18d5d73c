import { useCallback } from "react";
import { preloadedResources } from "../constants";
import { hydrateStoreKey, Storage, StorageKeys } from "../storage";
import { i18n } from "./i18n";
import { ensureRTL, restartApp } from "./restart";

/** Stores the language, drops the stored copies that hold texts of the old one, and restarts the app. Answers whether it can. */
export async function setLanguage(language: string): Promise<boolean> {
  if (language === i18n.language) {
    return true;
  }
  if (!(await Storage.storeData(StorageKeys.LANGUAGE, language))) {
    return false;
  }
  await Storage.removeItems(preloadedResources.map(hydrateStoreKey));
  ensureRTL(language);
  restartApp();
  return true;
}

export const useSetLanguage = () => useCallback(setLanguage, []);
