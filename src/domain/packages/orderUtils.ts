import { differenceInCalendarDays } from "date-fns";
import { nowToZonedDateTime, parseToZonedDateTime } from "src/core";
import { ProductStatus } from "../constants";
import type { Order } from "../types";

const isOrderScheduled = ({ startDate }: Pick<Order, "startDate">): boolean =>
  Date.parse(startDate) > Date.now();

const isOrderExpired = (order: Pick<Order, "usages" | "usageLimit" | "expiresAt" | "status">): boolean =>
  order.usages >= order.usageLimit ||
  Date.parse(order.expiresAt) <= Date.now() ||
  order.status === ProductStatus.EXPIRED;

export const OrderUtils = {
  isOrderScheduled,
  /** Used up, past its end or marked so. */
  isOrderExpired,
  /** Calendar days in the edition's time zone. */
  getRemainingDays: ({ expiresAt }: Pick<Order, "expiresAt">): number =>
    differenceInCalendarDays(parseToZonedDateTime(expiresAt), nowToZonedDateTime()),
  isOrderActive: (order: Order): boolean =>
    !isOrderScheduled(order) && !isOrderExpired(order) && order.status === ProductStatus.ACTIVE,
};
