import { isRTLLanguage } from "./languages";
import type { Branch, Catalog, Message, MessagePart, Translate } from "./types";

/** By language; one that was never fetched is not there. */
export type Catalogs = Readonly<Partial<Record<string, Catalog>>>;

type Values = Readonly<Record<string, string | number>>;

const renderBranch = (branch: Branch, count: string): string =>
  typeof branch === "string" ? branch : branch.map((part) => (part === "#" ? count : part)).join("");

const splitAtValues = (text: string): Message =>
  text.split(/\{(\w+)\}/).map((part, index) => (index % 2 === 0 ? part : [part]));

const LATIN_BEFORE_ARABIC = /^[^A-Za-z\u0600-\u06ff]*[A-Za-z].*[\u0600-\u06ff]/s;
const ARABIC_BEFORE_LATIN = /^[^A-Za-z\u0600-\u06ff]*[\u0600-\u06ff].*[A-Za-z]/s;
const TAG = /<[^>]*>/g;

/**
 * A text runs in the direction of its first letter. An Arabic one that begins with a Latin name needs a mark before it, as
 * does an English one that begins with an Arabic name.
 */
function markDirection(text: string, isRTL: boolean): string {
  if (isRTL) {
    return LATIN_BEFORE_ARABIC.test(text) ? `\u200f${text}` : text;
  }
  return ARABIC_BEFORE_LATIN.test(text.replace(TAG, "")) ? `\u200e${text}` : text;
}

/** Finds a text in the active language's catalog and fills in its values. */
export class MessageCatalogs {
  language = "en";
  #catalogs: Catalogs = {};
  #reported = new Set<string>();

  /** Told once of each text or value that is missing. */
  onMissing: (problem: string) => void = () => undefined;

  load(catalogs: Catalogs): void {
    this.#catalogs = catalogs;
  }

  readonly _: Translate = (text, ...[values]) => {
    const catalog = this.#catalogs[this.language];
    // English texts are their own translation: their catalog holds only plurals and rewordings.
    const message =
      catalog?.messages[text] ?? (values && this.language === "en" ? splitAtValues(text) : undefined);
    if (typeof message === "string") {
      return message;
    }
    if (catalog === undefined || message === undefined) {
      if (values !== undefined || this.language !== "en") {
        this.#report(`No "${this.language}" translation of "${text}"`);
      }
      return text;
    }
    const given: Values = values ?? {};
    const filled = message.map((part) => this.#render(part, given, catalog, text)).join("");
    return markDirection(filled, isRTLLanguage(this.language));
  };

  #render(part: MessagePart, values: Values, catalog: Catalog, text: string): string {
    if (typeof part === "string") {
      return part;
    }
    const [name, branches] = part;
    const value = values[name];
    if (value === undefined || value === null) {
      this.#report(`No value "${name}" for "${text}"`);
      return "";
    }
    if (branches === undefined) {
      return String(value);
    }
    const branch = branches[catalog.languageData.plurals(value)] ?? branches.other ?? "";
    return renderBranch(branch, String(value));
  }

  #report(problem: string): void {
    if (!this.#reported.has(problem)) {
      this.#reported.add(problem);
      this.onMissing(problem);
    }
  }
}
