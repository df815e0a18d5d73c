import { afterEach, describe, expect, it } from "vitest";
import { BRANDING, KORDA_API } from "../config";
import { ThumbnailSize } from "../constants";
import { computeImageURL } from "../images";
import {
  computeIndexName,
  emojiPattern,
  isPaymentSuccessLink,
  isValidUrl,
  omitAuthFromURL,
  positiveNumberRegex,
  readWordsOrNumber,
  regexFromString,
  stripCountryPrefix,
  tidyWordsOrNumber,
  transformArabicNumbersToEnglish,
  transformLocalizedField,
  urlPattern,
} from "./index";

const success = `${BRANDING.canonicalUrl}/payments/packages/consume/ALL/success/42/payment`;

it.each([
  [success, true, null],
  [`${success}?status=paid`, true, "paid"],
  [`${success}?a=1&status=paid`, true, null],
  [`${success}#done`, true, null],
  [`${success}/`, true, null],
  [success.replace("/42/", "//"), false, null],
  [`${success}s`, false, null],
  [`https://elsewhere.example/?next=${success}`, false, null],
  [`${BRANDING.canonicalUrl.replace("://", "://user@")}.elsewhere.example/payment`, false, null],
])("takes %s for a paid order: %s", (link, isValid, status) => {
  expect(isPaymentSuccessLink(link)).toEqual({ isValid, status });
});

describe("image addresses", () => {
  const base = KORDA_API.thumbnailsURL;
  afterEach(() => {
    KORDA_API.thumbnailsURL = base;
  });

  it.each([
    [null, {}, null],
    [{ url: "https://a" }, {}, "https://a"],
    [{ id: 1, src: "file:///a.jpg" }, {}, "file:///a.jpg"],
    [{ id: 123, src: "https://a" }, {}, `${base}/thumbnails/123-240x180.webp`],
    [{ id: 1 }, { size: ThumbnailSize.TINY, encoding: "jpeg", bucket: "b" }, `${base}/b/1-120x90.jpeg`],
    [{ id: 1 }, { size: "1x1" as ThumbnailSize }, `${base}/thumbnails/1-400x300.webp`],
  ])("of %j with %j is %s", (image, options, expected) => {
    expect(computeImageURL(image, options)).toBe(expected);
  });

  it("fall back to the image's own without an image host", () => {
    KORDA_API.thumbnailsURL = "";
    expect([computeImageURL({ id: 1, url: "u" }), computeImageURL({ id: 1 })]).toEqual(["u", null]);
  });
});

it("names the indexes of a language", () => {
  expect(computeIndexName("ar")).toEqual({
    ads: "kivo-lb-production-ads-en",
    locations: "kivo-lb-production-locations-ar",
    frequentSearchQueries: "kivo-lb-production-frequent-search-queries-ar",
  });
});

it("shows the second language where there is one", () => {
  const options = { activeLanguage: "ar", primaryLanguage: "en", isMergedIndexEnabled: true };
  const ad = { title: "Car", title_l1: "سيارة" };
  expect(transformLocalizedField(ad, "title", options)).toEqual({ title: "سيارة" });
  expect(transformLocalizedField({ title: "Car" }, "title", options)).toEqual({ title: "Car" });
  expect(transformLocalizedField(ad, "title", { ...options, isMergedIndexEnabled: false })).toEqual({
    title: "Car",
  });
  expect(transformLocalizedField(ad, "title", { ...options, activeLanguage: "en" })).toEqual({
    title: "Car",
  });
});

it("strips emoji but keeps digits and signs", () => {
  expect("5\uFE0F\u20E3 cars #1 * 👍🏽 👨‍👩‍👧 🇱🇧!".replace(emojiPattern, "")).toBe("5 cars #1 *   !");
});

it("strips an address up to the next blank, across a line's end", () => {
  expect("see https://a.example/x\nnext word".replace(urlPattern, "")).toBe("see  word");
});

it("knows positive numbers", () => {
  expect(["5", "0.5", ".5", "007"].every((text) => positiveNumberRegex.test(text))).toBe(true);
  expect(["5.", "-5", "1,000", "", " 5"].some((text) => positiveNumberRegex.test(text))).toBe(false);
});

it("reads patterns and addresses from text", () => {
  expect(regexFromString("/a\\/b/i")).toEqual(/a\/b/i);
  expect([regexFromString("a/b"), regexFromString("/a/I")]).toEqual(["a/b", "/a/I"]);
  expect([isValidUrl("vendoro://ad/1"), isValidUrl("/ad/1")]).toEqual([true, false]);
  expect(omitAuthFromURL("https://me:secret@a.example/x?y#z")).toBe("https://a.example/x?y#z");
  expect(omitAuthFromURL("https://a.example")).toBe("https://a.example");
});

it("reads phone numbers as people type them", () => {
  expect([
    stripCountryPrefix("+961 71", 961),
    stripCountryPrefix("71", "961"),
    stripCountryPrefix(null, 961),
  ]).toEqual([" 71", "71", ""]);
  expect(transformArabicNumbersToEnglish("٠١٢ a3")).toBe("012 a3");
  expect(["٤١٠-٢٣", "آيفون ١٣"].map(readWordsOrNumber)).toEqual(["410-23", "آيفون ١٣"]);
  expect([" \u200e1074 528\u00a0204 ", " iphone 13 "].map(tidyWordsOrNumber)).toEqual([
    "1074528204",
    "iphone 13",
  ]);
});
