import {
  BRANDING,
  type Bucket,
  computeBucketsBasedOnRange,
  DFP,
  prefixObjectKeys,
  type Range,
} from "src/core";

export type Values = Readonly<Record<string, unknown>>;

const MOST_LISTED_NUMBERS = 200;

export const withCountryPrefix = (values: Values): Values =>
  prefixObjectKeys(values, `${BRANDING.countryCode.toLowerCase()}_`);

/** Leaves out what is missing, zero or empty. */
export const onlyFilled = (values: Values): Values =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value));

export const isRange = (value: unknown): value is Range =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const formatBuckets = (buckets: readonly Bucket[]): string =>
  buckets.map(([lower, upper]) => `${lower + 1}-${upper}`).join(",");

export function formatRangeWithoutBuckets({ min, max }: Range): string {
  const first = Math.ceil(min ?? 0);
  const length = Math.floor(max ?? 0) - first + 1;
  return min && max && length <= MOST_LISTED_NUMBERS
    ? Array.from({ length }, (_, step) => first + step).join(",")
    : "";
}

function bucketsOf(bounds: readonly number[], value: unknown): string {
  const range = isRange(value) ? value : { min: Number(value), max: Number(value) };
  return formatBuckets(computeBucketsBasedOnRange(bounds, range));
}

function sanitizeLocationSlug(slug: string): string {
  const [name = ""] = slug.split("_");
  const words = name.split("-").filter(Boolean);
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(" ");
}

const LEVELS_AROUND_CITY = ["state", "city", "neighbourhood"];

export function computeLocationParams(path: readonly { level: number; slug: string }[] | undefined): Values {
  const named = (path ?? []).flatMap(({ level, slug }) => {
    const key = LEVELS_AROUND_CITY[level - BRANDING.cityLevel + 1];
    return key ? [[key, sanitizeLocationSlug(slug)]] : [];
  });
  return Object.fromEntries(named);
}

type Rule = readonly [attribute: string, key: string, format?: (value: unknown) => unknown];

function applyRules(rules: readonly Rule[], values: Values): Values {
  const filled = rules.filter(([attribute]) => values[attribute]);
  return Object.fromEntries(
    filled.map(([attribute, key, format]) => [key, format ? format(values[attribute]) : values[attribute]]),
  );
}

const commonRules = (): Rule[] => [
  ["make", "make", String],
  ["model", "model", String],
  ["furnished", "furnished", String],
  ["ft", "area"],
  ["ft_unit", "area_unit"],
  ["petrol", "fuel"],
  ["new_used", "condition"],
  ["mileage", "mileage", (value) => bucketsOf(DFP.genericBuckets, value)],
  ["price", `price_band_${BRANDING.currency}`, (value) => bucketsOf(DFP.priceBuckets, value)],
];

export const mapAdExtraFieldsToTargetingParams = (values: Values): Values =>
  applyRules(
    [
      ...commonRules(),
      ["year", "year", String],
      ["rooms", "beds"],
      ["bathrooms", "baths"],
      ["price", "price"],
    ],
    {
      ...values,
      price: typeof values.price === "number" ? values.price : null,
    },
  );

const listRange = (value: unknown) => (isRange(value) ? formatRangeWithoutBuckets(value) : value);

export const mapSearchExtraFieldsToTargetingParams = (values: Values): Values =>
  applyRules(
    [
      ...commonRules(),
      ["year", "year", (value) => (isRange(value) ? formatRangeWithoutBuckets(value) : "")],
      ["rooms", "beds", listRange],
      ["bathrooms", "baths", listRange],
    ],
    values,
  );
