import { BRANDING, i18n, loadCatalog, Storage, StorageKeys } from "src/core";

/** The language chosen on this device, where the edition offers a choice. */
async function readLanguage(): Promise<string> {
  const { availableLanguages, defaultLanguage } = BRANDING;
  const stored = availableLanguages.length > 1 ? await Storage.getData<string>(StorageKeys.LANGUAGE) : null;
  return stored && availableLanguages.includes(stored) ? stored : defaultLanguage;
}

/** Makes the language the active one and brings in its texts, so that even a start without network speaks it. */
export async function prepareTexts(): Promise<string> {
  const language = await readLanguage();
  await loadCatalog(language);
  i18n.language = language;
  i18n.load();
  return language;
}
