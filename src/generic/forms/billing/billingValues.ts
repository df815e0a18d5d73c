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

/** The record to save. Fields that are not on screen, such as those of a business, are missing from the values. */
export function toBillingInformation(
  values: Partial<BillingFormValues>,
  savedState?: string | null,
): SubmittedBillingInformation {
  const { customerType, customerName, phoneNumber, email, address, city } = values;
  const { businessName, vatNumber, commercialNumber } = values;
  const state = city?.hierarchy?.find(({ level }) => level === BRANDING.cityLevel - 1)?.name;
  return {
    customerType: customerType ?? undefined,
    customerName,
    phoneNumber,
    email,
    addressLineOne: address,
    state: state ?? savedState ?? undefined,
    city: city?.name,
    ...(businessName && { businessName }),
    ...(vatNumber && { vatNumber }),
    ...(commercialNumber && { commercialNumber }),
  };
}
