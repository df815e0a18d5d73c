import type { ServedCategoryField } from "src/categories/types";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  CategoryFieldFilterType,
  RangeOperator,
  type RangeValue,
  type SearchFieldValue,
} from "src/domain";
import type { SearchRouteParams } from "../types";

const CHOICE_OPERATOR = "eq";
const MULTIPLE_CHOICE_SEPARATOR = "_and_";
const RANGE_SEPARATOR = "_to_";
/** Cuts at the last operator, so the attribute may hold underscores and even an earlier operator. */
const TERM = /^(.*)_(eq|min|max|between)_(.*)$/s;
const DECIMAL = /^\s*([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?\s*$/i;

type ExtraFields = Record<string, SearchFieldValue>;

export function parseFilterComponents(term: string) {
  const [, attribute, operator, value] = TERM.exec(term) ?? [];
  return { attribute, operator, value };
}

const readNumbers = (texts: readonly string[]): number[] =>
  texts
    .filter((text) => DECIMAL.test(text))
    .map(Number)
    .filter(Number.isFinite);

function parseRangeFilter(operator: string, value: string): RangeValue | null {
  if (operator === RangeOperator.BETWEEN) {
    const [min, max] = readNumbers(value.split(RANGE_SEPARATOR));
    return { min, max };
  }
  const [bound] = readNumbers([value]);
  return operator === CHOICE_OPERATOR || bound === undefined ? null : { [operator]: bound };
}

export function decodeFilter(
  filterType: CategoryFieldFilterType,
  operator: string,
  value: string,
): SearchFieldValue {
  switch (filterType) {
    case CategoryFieldFilterType.RANGE:
      return parseRangeFilter(operator, value);
    case CategoryFieldFilterType.SINGLE_CHOICE:
      return operator === CHOICE_OPERATOR ? value : null;
    case CategoryFieldFilterType.MULTIPLE_CHOICES:
      return operator === CHOICE_OPERATOR ? value.split(MULTIPLE_CHOICE_SEPARATOR) : null;
    default:
      return null;
  }
}

/** Reads "price_between_100_to_500,color_eq_red_and_blue". A term that means nothing for the fields is skipped. */
export function decodeFilters(
  fields: readonly Pick<ServedCategoryField, "attribute" | "filterType">[],
  text: string,
): ExtraFields {
  const decoded = text.split(",").flatMap((term) => {
    const { attribute, operator, value } = parseFilterComponents(term);
    const field = fields.find((one) => one.attribute === attribute);
    const filter = field && operator && value ? decodeFilter(field.filterType, operator, value) : null;
    return field && filter !== null ? [[field.attribute, filter] as const] : [];
  });
  return Object.fromEntries(decoded);
}

export function decodeMakeFromParams(
  { make, makeOrLocationSlug }: SearchRouteParams,
  fields: readonly CategoryField[],
): ExtraFields | null {
  const slug = make || makeOrLocationSlug;
  const makes = fields.find(({ attribute }) => attribute === AdExtraFieldsKeys.MAKE)?.choices;
  const choice = slug ? makes?.find((one) => one.slug === slug) : undefined;
  return choice ? { [AdExtraFieldsKeys.MAKE]: choice.value } : null;
}
