import type { PluralRule } from "./types";

/** Written by hand, so that phones without plural data agree with browsers. */
export const englishPlurals: PluralRule = (count, ordinal = false) => {
  const text = String(count);
  const [whole = "", fraction] = text.split(".");
  if (!ordinal) {
    return Number(count) === 1 && fraction === undefined ? "one" : "other";
  }
  if (Number(whole) !== Number(count)) {
    return "other";
  }
  const lastDigit = Number(whole.slice(-1));
  const lastTwo = Number(whole.slice(-2));
  if (lastDigit === 1 && lastTwo !== 11) {
    return "one";
  }
  if (lastDigit === 2 && lastTwo !== 12) {
    return "two";
  }
  return lastDigit === 3 && lastTwo !== 13 ? "few" : "other";
};

export const arabicPlurals: PluralRule = (count, ordinal = false) => {
  const number = Number(count);
  if (ordinal) {
    return "other";
  }
  if (number === 0) {
    return "zero";
  }
  if (number === 1) {
    return "one";
  }
  if (number === 2) {
    return "two";
  }
  if (!Number.isInteger(number)) {
    return "other";
  }
  const lastTwo = Number(String(count).split(".")[0]?.slice(-2));
  if (lastTwo >= 3 && lastTwo <= 10) {
    return "few";
  }
  return lastTwo >= 11 && lastTwo <= 99 ? "many" : "other";
};
