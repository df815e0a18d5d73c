import { useState } from "react";
import { BRANDING } from "src/core";
import { Countries, type Country } from "./countries";
import { getPhoneNumberCountry } from "./phoneNumbers";

const findCountry = (code: string | undefined) => Countries.find(({ countryCode }) => countryCode === code);

function findCountryOf(phoneNumber: string | null | undefined): Country {
  const country =
    (phoneNumber && findCountry(getPhoneNumberCountry(phoneNumber))) || findCountry(BRANDING.countryCode);
  if (!country) {
    throw new Error(`No country "${BRANDING.countryCode}"`);
  }
  return country;
}

/** Starts with the number's country, or the app's own; from there on only the setter changes it. */
export const useCountryPicker = (phoneNumber: string | null | undefined) =>
  useState(() => findCountryOf(phoneNumber));
