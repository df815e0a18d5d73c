export { DeliveryForm } from "./DeliveryForm";
export { useDropRefusedMeasures } from "./parcelFields";
export type { DeliveryFormValues } from "./types";
