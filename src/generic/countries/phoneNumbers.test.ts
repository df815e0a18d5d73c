import { getCountries, getCountryCallingCode } from "libphonenumber-js/max";
import { expect, it } from "vitest";
import { Countries } from "./countries";
import { CODES_IN_ARABIC_ORDER } from "./data";
import { parsePhoneNumber } from "./phoneNumbers";

it.each([
  ["", ""],
  ["7", "+9617"],
  ["0", "+9610"],
  ["03 123 456", "+9613123456"],
  ["00961 3 123 456", "+9613123456"],
  ["٠٠٩٦١٧١١٢٣٤٥٦", "+96171123456"],
  ["٧١١٢٣٤٥٦", "+96171123456"],
  ["+12025550123", "+12025550123"],
  ["+", "+"],
  ["+1", "+1"],
  ["+1 (202) 555-0123", "+12025550123"],
  ["(+44) 7400 123456", "+447400123456"],
  ["＋12025550123", "+12025550123"],
  ["\u202a+1 202 555 0123\u202c", "+12025550123"],
  ["\u202a03 123 456\u202c", "+9613123456"],
  ["03 123 456 ext 5", "+9613123456"],
  ["call me", ""],
])("%j typed behind +961 is kept as %j", (text, expected) => {
  expect(parsePhoneNumber(text, "961")).toBe(expected);
});

it.each(["+12025550123", "0012025550123"])("lets %s be typed key by key", (typed) => {
  let value = "";
  for (const key of typed) {
    value = parsePhoneNumber(value.replace("+961", "") + key, "961");
  }
  expect(value).toBe("+12025550123");
});

it("knows every country that a number can have, in each language", () => {
  const known = Object.fromEntries(Countries.map((country) => [country.countryCode, country.callingCode]));
  expect(known).toEqual(
    Object.fromEntries(getCountries().map((code) => [code, getCountryCallingCode(code)])),
  );
  expect(Countries.filter(({ name }) => !name.en || !/[\u0600-\u06ff]/.test(name.ar ?? ""))).toEqual([]);
  expect(Countries.find(({ countryCode }) => countryCode === "LB")?.icon).toBe("🇱🇧");
});

it("lists the countries in the order of their Arabic names", () => {
  const { compare } = new Intl.Collator("ar");
  const sorted = [...Countries].sort((one, other) => compare(one.name.ar ?? "", other.name.ar ?? ""));
  expect(CODES_IN_ARABIC_ORDER).toEqual(sorted.map(({ countryCode }) => countryCode));
});
