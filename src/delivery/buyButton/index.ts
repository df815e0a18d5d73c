export { BuyWithDeliveryCTA } from "./BuyWithDeliveryCTA";
export { useAdHasActiveDeliveryOrder, useBuyWithDeliveryCTA } from "./hooks";
