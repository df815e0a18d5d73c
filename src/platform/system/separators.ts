import type { System } from "./types.ts";

export function separatorsOf(locale: string): Pick<System, "decimalSeparator" | "groupingSeparator"> {
  const parts = new Intl.NumberFormat(locale, { useGrouping: true }).formatToParts(1234567.8);
  const find = (type: "decimal" | "group") => parts.find((part) => part.type === type)?.value;
  return { decimalSeparator: find("decimal") ?? ".", groupingSeparator: find("group") ?? "," };
}
