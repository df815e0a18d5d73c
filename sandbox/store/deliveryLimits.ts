import type { DeliveryConstraints } from "src/domain";

/** What the delivery service takes. */
export const DELIVERY_LIMITS = {
  minWeight: 0.1,
  maxWeight: 30,
  minLength: 1,
  maxLength: 150,
  minHeight: 1,
  maxHeight: 100,
  minWidth: 1,
  maxWidth: 100,
  minPrice: 5,
  maxPrice: 5000,
} satisfies DeliveryConstraints;

export const isPriceDeliverable = (price: unknown): boolean =>
  Number(price) >= DELIVERY_LIMITS.minPrice && Number(price) <= DELIVERY_LIMITS.maxPrice;
