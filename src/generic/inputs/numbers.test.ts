import { describe, expect, it } from "vitest";
import {
  acceptLocalizedNumber,
  readLocalizedNumber,
  showLocalizedNumber,
  toPlainNumber,
} from "./localizedNumbers";
import { changeBound, settleBound } from "./rangeBounds";

const point = { decimalSeparator: ".", groupingSeparator: "," };
const arabic = { decimalSeparator: "٫", groupingSeparator: "٬" };
const comma = { decimalSeparator: ",", groupingSeparator: "." };

describe("a number in the device's format", () => {
  /** Types one key after the other, as into a field that shows each accepted value. */
  const type = (keys: string, separators: typeof point, allowDecimals = true) => {
    let value = "";
    for (const key of keys) {
      const text = showLocalizedNumber(value, allowDecimals, separators) + key;
      value = acceptLocalizedNumber(text, allowDecimals, separators) ?? value;
    }
    const shown = showLocalizedNumber(value, allowDecimals, separators);
    return [shown, readLocalizedNumber(value, separators)];
  };

  it.each([
    ["1500.05", point, "1,500.05", 1500.05],
    ["1.05", point, "1.05", 1.05],
    ["0.5", point, "0.5", 0.5],
    [".5", point, "0.5", 0.5],
    ["1234567,5", comma, "1.234.567,5", 1234567.5],
    ["1500.5", arabic, "1٬500٫5", 1500.5],
    ["1500٫5", point, "1,500.5", 1500.5],
    ["12.345", point, "12.34", 12.34],
    ["1.2.3", point, "1.23", 1.23],
    ["12a", point, "12", 12],
  ])("typing %s shows and reads the same number", (keys, separators, shown, number) => {
    expect(type(keys, separators)).toEqual([shown, number]);
  });

  it("takes whole numbers alone unless decimals are allowed, and shows nothing for zero", () => {
    expect(type("1500.5", point, false)).toEqual(["15,005", 15005]);
    expect(showLocalizedNumber("0", false, point)).toBe("");
    expect(showLocalizedNumber("000", true, point)).toBe("");
    expect(acceptLocalizedNumber("1,234,567", false, point)).toBe("1234567");
    expect(acceptLocalizedNumber(" 1 500 ", false, point)).toBe("1500");
  });
});

it("reads Arabic digits with either point, and leaves a comma to the form's rules", () => {
  expect(["١٢٫٥", "١٢.٥", "1,000"].map(toPlainNumber)).toEqual(["12.5", "12.5", "1,000"]);
});

describe("a range", () => {
  it.each([
    ["min", "5", { min: null, max: null }, { min: 5, max: null }, true],
    ["min", "0", { min: null, max: 10 }, { min: 0, max: 10 }, true],
    ["min", "12", { min: 1, max: 10 }, { min: 12, max: 10 }, false],
    ["max", "1,500", { min: 5, max: null }, { min: 5, max: 1500 }, true],
    ["max", "4", { min: 5, max: null }, { min: 5, max: 4 }, false],
    ["max", "-4", { min: null, max: 3 }, { min: null, max: null }, false],
    ["min", "", { min: 5, max: 10 }, { min: null, max: 10 }, false],
    ["min", "٢٠", { min: null, max: null }, { min: 20, max: null }, true],
    ["min", "5 000", { min: null, max: null }, { min: 5000, max: null }, true],
    ["min", "٥٬٠٠٠", { min: null, max: null }, { min: 5000, max: null }, true],
  ] as const)("%s %j in %j makes %j, reported: %s", (bound, text, bounds, next, isReported) => {
    expect(changeBound(bounds, bound, text)).toEqual({ next, isReported });
  });

  it("lets the bound that is left give way", () => {
    expect(settleBound({ min: 12, max: 10 }, "min")).toEqual({ min: 10, max: 10 });
    expect(settleBound({ min: 12, max: 10 }, "max")).toEqual({ min: 12, max: 12 });
    expect(settleBound({ min: null, max: 10 }, "min")).toEqual({ min: null, max: 10 });
  });
});
