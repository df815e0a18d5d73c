import { BRANDING, i18n, loadCatalog, Storage, StorageKeys } from "src/core";

/** The language chosen on this device, where the edition offers a choice. */
export async function readLanguage(): Promise<string> {
  const { availableLanguages, defaultLanguage } = BRANDING;
  const stored = availableLanguages.length > 1 ? await Storage.getData<string>(StorageKeys.LANGUAGE) : null;
  return stored ?? defaultLanguage;
}

/** Brings in the texts of the active language, so that even a start without network speaks it. */
export async function prepareTexts(): Promise<void> {
  const language = await readLanguage();
  await loadCatalog(language);
  i18n.language = language;
}
