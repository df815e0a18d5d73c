export { DeliveryForm } from "./DeliveryForm";
export type { DeliveryFormValues } from "./types";
