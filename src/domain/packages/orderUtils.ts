/*
 * Decides from an order's dates, usages and status whether it is still to start, over or in use.
 * An active order must pass both date checks and also carry the active status.
 */
import { countDaysUntil, now } from "src/core";
import { ProductStatus } from "../constants";
import type { Order } from "../types";

/**
 * An unreadable date parses to NaN, which compares as false, so it counts as neither ahead nor
 * past.
 */
const isOrderScheduled = ({ startDate }: Pick<Order, "startDate">): boolean => Date.parse(startDate) > now();

/**
 * Both limits are inclusive: 5 usages of 5 are used up, and an order expires at the very moment of
 * expiresAt.
 */
const isOrderExpired = (order: Pick<Order, "usages" | "usageLimit" | "expiresAt" | "status">): boolean =>
  order.usages >= order.usageLimit ||
  Date.parse(order.expiresAt) <= now() ||
  order.status === ProductStatus.EXPIRED;

export const OrderUtils = {
  isOrderScheduled,
  /** Used up, past its end or marked so. */
  isOrderExpired,
  getRemainingDays: ({ expiresAt }: Pick<Order, "expiresAt">): number => countDaysUntil(expiresAt),
  isOrderActive: (order: Order): boolean =>
    !isOrderScheduled(order) && !isOrderExpired(order) && order.status === ProductStatus.ACTIVE,
};
