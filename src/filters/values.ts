import { CategoryFieldFilterType } from "src/domain";

/** A field that takes several choices keeps a list of them, also of one. */
export const correctFilterTypeValue = (filterType: CategoryFieldFilterType, value: unknown): unknown =>
  filterType === CategoryFieldFilterType.MULTIPLE_CHOICES && !Array.isArray(value) ? [value] : value;
