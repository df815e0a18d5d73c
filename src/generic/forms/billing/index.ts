export { BillingInformationForm, type BillingInformationFormProps } from "./BillingInformationForm";
export type { BillingDefaultValues, SubmittedBillingInformation } from "./types";
