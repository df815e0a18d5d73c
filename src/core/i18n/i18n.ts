import type { Locale } from "date-fns";
import { enUS } from "date-fns/locale/en-US";
import { ErrorTracker } from "../errors/errorTracker";
import { Language } from "./languages";
import { type Catalogs, MessageCatalogs } from "./messageCatalogs";
import { arabicPlurals, englishPlurals } from "./plurals";
import type { Catalog } from "./types";

type CatalogLoader = (language: string) => Catalog | undefined;

export class CustomI18n extends MessageCatalogs {
  #loaded = false;
  #loadCatalog: CatalogLoader | null = null;

  /** Date-formatting locales by language; each comes with its catalog. */
  locales: Readonly<Record<string, Locale>> = { [Language.ENGLISH]: enUS };

  get locale(): Locale | undefined {
    return this.locales[this.language];
  }

  set loadCatalogs(loader: CatalogLoader) {
    this.#loadCatalog = loader;
  }

  /** Takes the active language's catalog into use, once in a run; later calls change nothing. */
  override load(catalogs: Catalogs = {}): void {
    if (this.#loaded) {
      return;
    }
    const catalog = this.#loadCatalog?.(this.language);
    super.load(catalog ? { ...catalogs, [this.language]: catalog } : catalogs);
    this.#loaded = true;
  }
}

export const i18n = new CustomI18n();

/** The text in the active language: `_("Try again")`, `_("Invoice #{0}", { 0: number })`. */
export const _ = i18n._;

const fetchedCatalogs = new Map<string, Catalog>();

/**
 * Brings in a language's catalog, so that `load` finds it. Await it before the first start-up step:
 * fetched any later, it would be missing exactly when the device is offline.
 */
export async function loadCatalog(language: string): Promise<Catalog | undefined> {
  if (!fetchedCatalogs.has(language)) {
    if (language === Language.ENGLISH) {
      const { default: messages } = await import("../catalogs/compiled/en");
      fetchedCatalogs.set(language, { languageData: { plurals: englishPlurals }, messages });
    } else if (language === Language.ARABIC) {
      const { messages, lebaneseLocale } = await import("./arabic");
      i18n.locales = { ...i18n.locales, [language]: lebaneseLocale };
      fetchedCatalogs.set(language, { languageData: { plurals: arabicPlurals }, messages });
    }
  }
  return fetchedCatalogs.get(language);
}

i18n.onMissing = (problem) => ErrorTracker.captureMessage(problem);
i18n.loadCatalogs = (language) => fetchedCatalogs.get(language);
