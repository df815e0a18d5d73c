export { useAdHasActiveDeliveryOrder, useBuyWithDeliveryCTA } from "./hooks";
