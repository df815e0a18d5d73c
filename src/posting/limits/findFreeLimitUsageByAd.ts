import {
  type Ad,
  type AdLimit,
  type AdLimitOperators,
  AdUtils,
  type ExtraFieldValue,
  AdLimitConditionOperator as Operator,
} from "src/domain";

export type LimitedAd = Pick<Ad, "category" | "extraFields">;
type Value = ExtraFieldValue | undefined;

/** Below 0 when the value comes first. Not a number, which satisfies no bound, when the two can't be compared. */
function compare(value: Value, bound: unknown): number {
  if (value === null || value === undefined) {
    return Number.NaN;
  }
  if (typeof value === "string" && typeof bound === "string") {
    return Number(value > bound) - Number(value < bound);
  }
  return Number(value) - Number(bound);
}

const TESTS = new Map<string, (value: Value, operand: unknown) => boolean>([
  [Operator.MISSING, (value, isMissing) => isMissing === (value === null || value === undefined)],
  [Operator.ONE_OF, (value, list) => Array.isArray(list) && list.includes(value)],
  [Operator.LESS_THAN, (value, bound) => compare(value, bound) < 0],
  [Operator.LESS_THAN_OR_EQUAL, (value, bound) => compare(value, bound) <= 0],
  [Operator.GREATER_THAN, (value, bound) => compare(value, bound) > 0],
  [Operator.GREATER_THAN_OR_EQUAL, (value, bound) => compare(value, bound) >= 0],
]);

const satisfies = (value: Value, operators: AdLimitOperators | null | undefined): boolean =>
  Object.entries(operators ?? {}).every(
    ([operator, operand]) => TESTS.get(operator)?.(value, operand) ?? true,
  );

function covers({ conditions, category }: AdLimit, ad: LimitedAd): boolean {
  if (!conditions) {
    return ad.category.some(({ id }) => id === category?.id);
  }
  return (
    satisfies(AdUtils.getLeafCategory(ad)?.id, conditions.category) &&
    Object.entries(conditions.extraFields ?? {}).every(([attribute, operators]) =>
      satisfies(ad.extraFields?.[attribute], operators),
    )
  );
}

/** The first limit that covers the ad. */
export const findFreeLimitUsageByAd = (
  limits: readonly AdLimit[] | null,
  ad: LimitedAd,
): AdLimit | undefined => (ad.category?.length ? limits?.find((limit) => covers(limit, ad)) : undefined);
