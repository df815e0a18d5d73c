export { BuyWithDeliveryCTA } from "./BuyWithDeliveryCTA";
export { useBuyWithDeliveryCTA } from "./hooks";
