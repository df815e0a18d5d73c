export { BillingInformationForm } from "./BillingInformationForm";
export type { BillingDefaultValues, SubmittedBillingInformation } from "./types";
