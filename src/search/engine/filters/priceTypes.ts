import { AdExtraFieldsKeys, PriceType } from "src/domain";
import { EXTRA_FIELDS_PREFIX } from "../constants";
import { EXCLUDE_PRICE_TYPE_SORT_OPTIONS } from "../sortOptions";
import type { SortOption } from "../types";
import type { FilterCollection } from "./collection";
import { ExclusionFilter } from "./kinds";

const PRICE_TYPE = EXTRA_FIELDS_PREFIX + AdExtraFieldsKeys.PRICE_TYPE;

/** A copy that, when sorted by price, has all price types but the one without a number to sort by. */
export function replacePriceTypes(
  filters: FilterCollection,
  sort: SortOption | null | undefined,
): FilterCollection {
  const copy = filters.copy();
  if (sort && EXCLUDE_PRICE_TYPE_SORT_OPTIONS.includes(sort.key) && filters.getFilter(PRICE_TYPE)) {
    copy.replace(new ExclusionFilter({ attribute: PRICE_TYPE, value: PriceType.REQUESTABLE }));
  }
  return copy;
}
