import { _, formatNumber } from "src/core";
import type { RangeValue } from "src/domain";

const write = (bound: number | null | undefined) => formatNumber(bound ?? Number.NaN);

export function describePriceRange({ min, max }: RangeValue, currency: string): string {
  if (max == null) {
    return _("{currency} {0} - Any", { currency, 0: write(min) });
  }
  return min == null
    ? _("Any - {currency} {0}", { currency, 0: write(max) })
    : _("{currency} {0} - {1}", { currency, 0: write(min), 1: write(max) });
}

export function describeYearRange({ min, max }: RangeValue): string {
  if (max == null) {
    return _("Year {0} - Any", { 0: String(min) });
  }
  return min == null
    ? _("Any - Year {0}", { 0: String(max) })
    : _("Year {0} - {1}", { 0: String(min), 1: String(max) });
}

export function describeMileageRange({ min, max }: RangeValue): string {
  if (max == null) {
    return _("{0} km - Any", { 0: write(min) });
  }
  return min == null
    ? _("Any - {0} km", { 0: write(max) })
    : _("{0} km - {1} km", { 0: write(min), 1: write(max) });
}
