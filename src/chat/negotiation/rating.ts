export const PriceOfferType = {
  NULL: "null",
  LOW: "low",
  UNDER_MINIMUM: "under_minimum",
  GOOD: "good",
  VERY_GOOD: "very_good",
  HIGH: "high",
} as const;
export type PriceOfferType = (typeof PriceOfferType)[keyof typeof PriceOfferType];

/** Shares of the ad's price. */
export const HIGHEST_SHARE = 1.2;
const VERY_GOOD_SHARE = 0.8;
const GOOD_SHARE = 0.7;
const SUGGESTED_PERCENTAGES = [100, 95, 90, 85, 80];

export function getPriceOfferType(adPrice?: number, offer?: number, minimum = 0): PriceOfferType {
  if (!adPrice || offer === undefined) {
    return PriceOfferType.NULL;
  }
  if (offer < minimum) {
    return PriceOfferType.UNDER_MINIMUM;
  }
  const share = offer / adPrice;
  if (share > HIGHEST_SHARE) {
    return PriceOfferType.HIGH;
  }
  if (share >= VERY_GOOD_SHARE) {
    return PriceOfferType.VERY_GOOD;
  }
  return share >= GOOD_SHARE ? PriceOfferType.GOOD : PriceOfferType.LOW;
}

const oneCentAbove = (amount: number) => (Math.round(amount * 100) + 1) / 100;

export const isFairOffer = (rating: PriceOfferType): boolean =>
  rating === PriceOfferType.GOOD || rating === PriceOfferType.VERY_GOOD;

/** A rejected bid no longer counts when even a cent more would be too high, as after a price cut: no amount would fit. */
export const getMinimumOffer = (adPrice?: number, lastRejectedBid?: number): number | undefined =>
  lastRejectedBid && getPriceOfferType(adPrice, oneCentAbove(lastRejectedBid)) !== PriceOfferType.HIGH
    ? lastRejectedBid
    : undefined;

export const canSendOffer = (adPrice?: number, offer?: number, minimum = 0): boolean =>
  offer !== undefined && offer > minimum && isFairOffer(getPriceOfferType(adPrice, offer));

export const getSuggestedPrices = (adPrice: number): number[] => [
  ...new Set(SUGGESTED_PERCENTAGES.map((percentage) => Math.round((adPrice * percentage) / 100))),
];
