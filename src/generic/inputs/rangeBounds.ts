import { transformArabicNumbersToEnglish } from "src/core";

/** Null stands for no bound; 0 is one. */
export interface RangeValue {
  min?: number | null;
  max?: number | null;
}

export const rangeComparator = (one: RangeValue, other: RangeValue): boolean =>
  (one.min ?? null) === (other.min ?? null) && (one.max ?? null) === (other.max ?? null);

/** Pasted numbers may group their thousands in another way than the app does. */
function readNumber(text: string): number | null {
  const digits = transformArabicNumbersToEnglish(text).replace(/[,٬\s]/g, "");
  const number = Number.parseFloat(/-?\.?\d.*/.exec(digits)?.[0] ?? "");
  return number >= 0 ? number : null;
}

const isReversed = ({ min, max }: RangeValue): boolean => min != null && max != null && min > max;

/** While someone types, an emptied bound or one on the wrong side of the other is not reported yet. */
export function changeBound(
  bounds: RangeValue,
  bound: keyof RangeValue,
  text: string,
): { next: RangeValue; isReported: boolean } {
  const next = { ...bounds, [bound]: readNumber(text) };
  return { next, isReported: next[bound] !== null && !isReversed(next) };
}

/** A bound that was left on the wrong side of the other takes the other's value. */
export const settleBound = (bounds: RangeValue, bound: keyof RangeValue): RangeValue =>
  isReversed(bounds) ? { ...bounds, [bound]: bound === "min" ? bounds.max : bounds.min } : bounds;
