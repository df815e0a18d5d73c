import { BRANDING } from "src/core";
import type { BillingDefaultValues, BillingFormValues, SubmittedBillingInformation } from "./types";

const EMPTY_FORM: BillingFormValues = {
  customerType: null,
  email: "",
  customerName: "",
  businessName: "",
  vatNumber: "",
  commercialNumber: "",
  phoneNumber: "",
  address: "",
  city: null,
};

export function fillBillingForm(saved: BillingDefaultValues): BillingFormValues {
  const names = Object.keys(EMPTY_FORM) as (keyof BillingFormValues)[];
  return Object.fromEntries(
    names.map((name) => [name, saved[name] ?? EMPTY_FORM[name]]),
  ) as unknown as BillingFormValues;
}

/** The record's values on screen. Those that are not, such as a private customer's tax number, are missing. */
export function toBillingInformation(
  { customerType, address, city, ...texts }: Partial<BillingFormValues>,
  savedState?: string | null,
): SubmittedBillingInformation {
  const state = city?.hierarchy?.find(({ level }) => level === BRANDING.cityLevel - 1)?.name;
  return {
    ...texts,
    customerType: customerType ?? undefined,
    addressLineOne: address,
    state: (city && (state ?? savedState)) ?? undefined,
    city: city?.name,
  };
}
