import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import { _, today } from "src/core";
import { CustomerType } from "src/domain";
import type { Choice } from "../../rows";
import type { NamedLocation } from "../LocationAutoCompleteInput";
import type { FieldRules } from "../types";
import type { Requirement } from "./texts";

export const customerTypeChoices = (): Choice<CustomerType>[] => [
  { label: _("Residential"), value: CustomerType.RESIDENTIAL },
  { label: _("Business"), value: CustomerType.BUSINESS },
];

export const reportUserReasonChoices = (): Choice<string>[] => [
  { label: _("Inappropriate profile picture"), value: "1" },
  { label: _("This user is threatening me"), value: "2" },
  { label: _("This user is insulting me"), value: "3" },
  { label: _("Spam"), value: "4" },
  { label: _("Fraud"), value: "5" },
  { label: _("Other"), value: "6" },
];

export const reportAdReasonChoices = (): Choice<string>[] => [
  { key: "1", label: _("Offensive content"), value: "offensive" },
  { key: "2", label: _("Fraud"), value: "fraud" },
  { key: "3", label: _("Duplicate ad"), value: "duplicate" },
  { key: "4", label: _("Product already sold"), value: "sold" },
  { key: "5", label: _("Wrong category"), value: "wrong_category" },
  { key: "6", label: _("Product unavailable"), value: "unavailable" },
  { key: "7", label: _("Fake product"), value: "fake" },
  { key: "8", label: _("Indecent"), value: "indecent" },
  { key: "9", label: _("Other"), value: "other" },
];

const oneOf = (choices: readonly Choice<string>[], message: string): FieldRules => ({
  required: _("Field should not be empty"),
  validate: (value) => choices.some((choice) => choice.value === value) || message,
});

export const customerTypeRules = () => oneOf(customerTypeChoices(), _("This is not a valid customer type"));
export const reportUserReasonRules = () => oneOf(reportUserReasonChoices(), _("This is not a valid reason"));
export const reportAdReasonRules = () => oneOf(reportAdReasonChoices(), _("This is not a valid reason"));

export function cityRules({ required }: Requirement): FieldRules {
  const message = _("Field should contain a valid city");
  return {
    required: required && message,
    validate: (city) => !(city as NamedLocation | null)?.isTyped || message,
  };
}

interface BirthdayOptions extends Requirement {
  minAge?: number;
}

const DAYS_OF_YEAR = 365;

export const birthdayRules = ({ required, minAge }: BirthdayOptions): FieldRules => ({
  required: required && _("Field should not be empty"),
  validate: (value) =>
    !minAge ||
    !(value instanceof Date) ||
    differenceInCalendarDays(today(), value) / DAYS_OF_YEAR >= minAge ||
    _("You should be at least {0} years old", { 0: minAge }),
});
