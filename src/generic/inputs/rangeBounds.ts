/** Null stands for no bound; 0 is one. While someone types, NaN stands for a text that is no number. */
export interface RangeValue {
  min?: number | null;
  max?: number | null;
}

export const rangeComparator = (one: RangeValue, other: RangeValue): boolean =>
  (one.min ?? null) === (other.min ?? null) && (one.max ?? null) === (other.max ?? null);

const isReversed = ({ min, max }: RangeValue): boolean => min != null && max != null && min > max;

/** While someone types, an emptied bound or one on the wrong side of the other is not reported yet. */
export function changeBound(
  bounds: RangeValue,
  bound: keyof RangeValue,
  value: number | null,
): { next: RangeValue; isReported: boolean } {
  const next = { ...bounds, [bound]: value };
  return { next, isReported: value !== null && !isReversed(next) };
}

/** A bound that was left on the wrong side of the other takes the other's value. */
export const settleBound = (bounds: RangeValue, bound: keyof RangeValue): RangeValue =>
  isReversed(bounds) ? { ...bounds, [bound]: bound === "min" ? bounds.max : bounds.min } : bounds;
