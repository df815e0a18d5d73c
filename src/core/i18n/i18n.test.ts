import { beforeEach, describe, expect, it, vi } from "vitest";
import { parseMessage } from "../../../scripts/texts/message.ts";
import { CustomI18n, i18n as sharedI18n } from "./i18n";
import { joinWithCommas } from "./joinWithCommas";
import { arabicPlurals, englishPlurals } from "./plurals";
import type { Catalog, PluralRule } from "./types";

const catalog = (plurals: PluralRule, texts: Record<string, string>): Catalog => ({
  languageData: { plurals },
  messages: Object.fromEntries(Object.entries(texts).map(([id, text]) => [id, parseMessage(text)])),
});

const wait =
  "Wait {days, plural, one {# day} two {# days} other {# days} few {# days} many {# days}} to post";
const english = catalog(englishPlurals, { [wait]: wait });
const arabic = catalog(arabicPlurals, {
  [wait]: "انتظر {days, plural, one {# يوم} two {يومين} few {# أيام} many {# يومًا} other {# يوم}} للنشر",
  "Invoice #{0}": "الفاتورة {0}",
  "Log In": "دخول",
  "{0} (Owner)": "{0} (المالك)",
});

describe("plural rules", () => {
  it.each<[PluralRule, boolean, string, (number | string)[]]>([
    [englishPlurals, false, "one", [1, "1"]],
    [englishPlurals, false, "other", [0, 2, 1.5, 100, "1.0", -1]],
    [englishPlurals, true, "one", [1, 21, 101]],
    [englishPlurals, true, "two", [2, 22]],
    [englishPlurals, true, "few", [3, 23]],
    [englishPlurals, true, "other", [11, 111, 12, 13, 4, 1.5]],
    [arabicPlurals, false, "zero", [0]],
    [arabicPlurals, false, "one", [1]],
    [arabicPlurals, false, "two", [2]],
    [arabicPlurals, false, "few", [3, 10, 103, 110]],
    [arabicPlurals, false, "many", [11, 99, 111]],
    [arabicPlurals, false, "other", [100, 101, 102, 2.5, -3]],
    [arabicPlurals, true, "other", [1, 2, 3]],
  ])("%o with ordinals %s gives %s for %j", (rule, ordinal, category, numbers) => {
    expect(numbers.map((number) => rule(number, ordinal))).toEqual(numbers.map(() => category));
  });
});

describe("translator", () => {
  let i18n: CustomI18n;

  beforeEach(() => {
    i18n = new CustomI18n();
    i18n.load({ en: english, ar: arabic });
  });

  it("fills in values and picks the plural form of the language", () => {
    expect(i18n._("Invoice #{0}", { 0: "A7" })).toBe("Invoice #A7");
    expect(i18n._(wait, { days: 1 })).toBe("Wait 1 day to post");
    expect(i18n._(wait, { days: 0 })).toBe("Wait 0 days to post");
    i18n.language = "ar";
    expect([2, 3, 11, 100].map((days) => i18n._(wait, { days }))).toEqual([
      "انتظر يومين للنشر",
      "انتظر 3 أيام للنشر",
      "انتظر 11 يومًا للنشر",
      "انتظر 100 يوم للنشر",
    ]);
    // No branch for this category: "other" stands in.
    expect(i18n._(wait, { days: 0 })).toBe("انتظر 0 يوم للنشر");
  });

  it("lets an Arabic text that begins with a Latin name run from right to left", () => {
    i18n.language = "ar";
    expect(i18n._("{0} (Owner)", { 0: "Rita" })).toBe("\u200fRita (المالك)");
    expect(i18n._("{0} (Owner)", { 0: "ريتا" })).toBe("ريتا (المالك)");
    expect(i18n._("Invoice #{0}", { 0: "A7" })).toBe("الفاتورة A7");
  });

  it("lets an English text that begins with an Arabic name run from left to right", () => {
    expect(i18n._("{query} in {0}", { query: "شقة", 0: "Jbeil" })).toBe("\u200eشقة in Jbeil");
    expect(i18n._("<em>{0}</em> in {categoryLabel}", { 0: "شقة", categoryLabel: "Rooms" })).toBe(
      "\u200e<em>شقة</em> in Rooms",
    );
    expect(i18n._("{query} in {0}", { query: "flat", 0: "جبيل" })).toBe("flat in جبيل");
    expect(i18n._("{0} ({count})", { 0: "شقة", count: 1 })).toBe("شقة (1)");
  });

  it("lets an Arabic list of numbers run from right to left", () => {
    sharedI18n.language = "ar";
    expect(joinWithCommas([1, 2])).toBe("\u200f1، 2");
    expect(joinWithCommas(["استوديو", 1])).toBe("استوديو، 1");
  });

  it("never shows a missing value, and reports it once", () => {
    i18n.onMissing = vi.fn();
    const values = {} as { 0: string };
    expect(i18n._("Invoice #{0}", values)).toBe("Invoice #");
    i18n._("Invoice #{0}", values);
    expect(i18n.onMissing).toHaveBeenCalledOnce();
  });

  it("takes the loader's catalog for the active language, once", () => {
    const loader = vi.fn((language: string) => (language === "ar" ? arabic : english));
    const fresh = new CustomI18n();
    fresh.language = "ar";
    fresh.loadCatalogs = loader;
    fresh.load();
    fresh.load({ ar: english });
    expect(fresh._("Log In")).toBe("دخول");
    expect(loader.mock.calls).toEqual([["ar"]]);
  });

  it("demands the values that a text names", () => {
    // @ts-expect-error no value
    i18n._("Invoice #{0}");
    // @ts-expect-error a value of another name
    i18n._("Invoice #{0}", { number: 1 });
    // @ts-expect-error a plural takes a number
    i18n._(wait, { days: "2" });
    // @ts-expect-error no values are named
    i18n._("Log In", { 0: 1 });
    // @ts-expect-error one of two is missing
    i18n._("{count, plural, one {# a} other {# b}} of {total}", { count: 1 });
    const text: string = i18n._("{0} ({count})", { 0: "a", count: 1 });
    expect(text).toBe("a (1)");
  });
});
