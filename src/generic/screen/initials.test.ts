import { expect, it } from "vitest";
import { getInitials } from "./initials";

it.each([
  ["Rana Khoury", "RK"],
  ["  omar ", "o"],
  ["Ana Maria de la Cruz", "AC"],
  ["رنا خوري", "ر\u200cخ"],
  ["رنا الخوري", "ر\u200cخ"],
  ["😀 Ali", "😀A"],
  ["", ""],
])("%j is shortened to %j", (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});
