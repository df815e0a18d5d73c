import { _ } from "src/core";
import { cleanAdText } from "src/domain";
import { containsPhoneNumber, isPhoneNumberValid } from "../../countries";
import type { FieldRules } from "../types";

const EMAIL = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}$/i;
const TAX_NUMBER = /^([0-9]{7})(-)?[0-9]{1}$/;
const COMMERCIAL_NUMBER =
  /^[0-9]{9}$|(^(?=[0-9-]{10}$)([0-9]+(-){1}[0-9]+))$|(^(?=[0-9-]{11}$)([0-9]+(-){1}[0-9]+(-){1}[0-9]+))$/;

export interface Requirement {
  required: boolean;
}

const notEmpty = (required: boolean) => required && _("Field should not be empty");
const isOnlySpaces = (text: unknown) => typeof text === "string" && text !== "" && /^ *$/.test(text);
const trimmed = (value: unknown) => (typeof value === "string" ? value.trim() : "");

interface NameOptions extends Requirement {
  allowPhoneNumbers: boolean;
}

export const nameRules = ({ required, allowPhoneNumbers }: NameOptions): FieldRules => ({
  required: notEmpty(required),
  minLength: { value: 2, message: _("Name is too short") },
  maxLength: { value: 60, message: _("Name is too long") },
  validate(value) {
    if (typeof value !== "string" || value === "") {
      return true;
    }
    if (!allowPhoneNumbers && containsPhoneNumber(value)) {
      return _("Name should not contain phone numbers");
    }
    return !isOnlySpaces(value) || _("This is not a valid name");
  },
});

export const userDescriptionRules = (): FieldRules => ({
  maxLength: { value: 140, message: _("Description is too long") },
  validate: (value) => !value || trimmed(value) !== "" || _("This is not a valid description"),
});

export const commentRules = (): FieldRules => ({
  required: _("Field cannot be empty"),
  minLength: { value: 3, message: _("Comment is too short") },
  maxLength: { value: 256, message: _("Comment is too long") },
  validate: (value) => !isOnlySpaces(value) || _("This is not a valid comment"),
});

export const addressRules = ({ required }: Requirement): FieldRules => ({
  required: notEmpty(required),
  minLength: { value: 2, message: _("Address is too short") },
  maxLength: { value: 120, message: _("Address is too long") },
  validate: (value) => !required || !isOnlySpaces(value) || _("This is not a valid address"),
});

export const emailRules = ({ required }: Requirement): FieldRules => ({
  required: notEmpty(required),
  pattern: { value: EMAIL, message: _("This email is not valid") },
});

interface PhoneNumberOptions extends Requirement {
  onlyMobile: boolean;
}

export const phoneNumberRules = ({ required, onlyMobile }: PhoneNumberOptions): FieldRules => ({
  required: notEmpty(required),
  validate: (value) =>
    !value || isPhoneNumberValid(String(value), onlyMobile) || _("This phone number is not valid"),
});

export const noteRules = ({ required }: Requirement): FieldRules => ({
  required: required && _("Field should contain a valid note"),
  maxLength: {
    value: 4096,
    message: _("A maximum length of {0} characters is allowed. Please edit the field.", { 0: 4096 }),
  },
});

export const taxNumberRules = ({ required }: Requirement): FieldRules => ({
  required: notEmpty(required),
  minLength: { value: 8, message: _("Too short to be a valid Tax number") },
  maxLength: { value: 9, message: _("Too long to be a valid Tax number") },
  pattern: { value: TAX_NUMBER, message: _("This is not a valid Tax number") },
  validate: (value) => !value || typeof value === "string" || _("This is not a valid Tax number"),
});

export const commercialNumberRules = ({ required }: Requirement): FieldRules => ({
  required: notEmpty(required),
  minLength: { value: 9, message: _("Too short to be a valid commercial number") },
  pattern: { value: COMMERCIAL_NUMBER, message: _("This is not a valid commercial number") },
});

interface AdTextBounds {
  required: string;
  invalid: string;
  minLength: number;
  maxLength: number;
}

/** Neither spaces at the ends nor what the ad will not hold counts, so the bounds are a check and not length rules. */
const adTextRules = ({ required, invalid, minLength, maxLength }: AdTextBounds): FieldRules => ({
  required,
  validate(value) {
    const { length } = cleanAdText(trimmed(value)).trim();
    if (length === 0) {
      return invalid;
    }
    if (length > maxLength) {
      return _("A maximum length of {0} characters is allowed. Please edit the field.", { 0: maxLength });
    }
    return (
      length >= minLength ||
      _("A minimum length of {0} characters is required. Please edit the field.", { 0: minLength })
    );
  },
});

export const adTitleRules = (): FieldRules =>
  adTextRules({
    required: _("Title should not be empty"),
    invalid: _("This is not a valid title"),
    minLength: 5,
    maxLength: 70,
  });

export const adDescriptionRules = (): FieldRules =>
  adTextRules({
    required: _("Description should not be empty"),
    invalid: _("This is not a valid description"),
    minLength: 20,
    maxLength: 4096,
  });
