import { expect, it } from "vitest";
import { canSendOffer, getMinimumOffer, getPriceOfferType, getSuggestedPrices } from "./rating";

it.each([
  { price: 100, offer: undefined, rating: "null", sendable: false },
  { price: undefined, offer: 100, rating: "null", sendable: false },
  { price: 100, offer: 69.99, rating: "low", sendable: false },
  { price: 100, offer: 70, rating: "good", sendable: true },
  { price: 100, offer: 80, rating: "very_good", sendable: true },
  { price: 100, offer: 120, rating: "very_good", sendable: true },
  { price: 100, offer: 120.01, rating: "high", sendable: false },
  { price: 100, rejected: 80, offer: 79, rating: "under_minimum", sendable: false },
  { price: 100, rejected: 80, offer: 80, rating: "very_good", sendable: false },
  { price: 100, rejected: 80, offer: 81, rating: "very_good", sendable: true },
  { price: 100, rejected: 119.99, offer: 110, rating: "under_minimum", sendable: false },
  { price: 100, rejected: 120, offer: 110, rating: "very_good", sendable: true },
  { price: 99.99, rejected: 119.98, offer: 110, rating: "very_good", sendable: true },
  { price: 70, rejected: 90, offer: 65, rating: "very_good", sendable: true },
])(
  "rates $offer for a price of $price, with $rejected rejected, as $rating",
  ({ price, rejected, offer, rating, sendable }) => {
    const minimum = getMinimumOffer(price, rejected);
    expect(getPriceOfferType(price, offer, minimum)).toBe(rating);
    expect(canSendOffer(price, offer, minimum)).toBe(sendable);
  },
);

it.each([
  [250, [250, 238, 225, 213, 200]],
  [10, [10, 9, 8]],
])("suggests whole, distinct amounts for %d", (price, suggestions) => {
  expect(getSuggestedPrices(price)).toEqual(suggestions);
});
