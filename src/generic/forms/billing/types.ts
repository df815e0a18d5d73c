import type { BillingInformation, CustomerType } from "src/domain";
import type { NamedLocation } from "../LocationAutoCompleteInput";

export interface BillingFormValues {
  customerType: CustomerType | null;
  email: string;
  customerName: string;
  businessName: string;
  vatNumber: string;
  commercialNumber: string;
  phoneNumber: string;
  address: string;
  city: NamedLocation | null;
}

/** The saved values, of which any may be missing. */
export type BillingDefaultValues = {
  [Name in keyof BillingFormValues]?: BillingFormValues[Name] | null;
} & {
  /** The state of the saved city, as the city's own record holds only a name. */
  state?: string | null;
};

export type SubmittedBillingInformation = Partial<BillingInformation>;
