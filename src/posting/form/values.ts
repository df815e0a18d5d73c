import { ensureArray } from "src/core";
import {
  type CategoryField,
  type CategoryFieldChoice,
  CategoryFieldValueType,
  type ExtraFieldValue,
  PriceType,
} from "src/domain";

type TypedField = Pick<CategoryField, "valueType" | "isMandatory" | "minValue">;

export const isNumberField = ({ valueType }: TypedField): boolean =>
  valueType === CategoryFieldValueType.INTEGER || valueType === CategoryFieldValueType.FLOAT;

/** What the draft keeps of a typed text. */
export function textToDraftValue(field: TypedField, text: string): ExtraFieldValue | undefined {
  if (isNumberField(field)) {
    return Number.isNaN(Number(text)) ? undefined : Number(text);
  }
  return text === "" && !field.isMandatory ? null : text;
}

/** The draft keeps 0 for an emptied number, so 0 shows only where it has to be a real answer. */
export function draftValueToText({ isMandatory, minValue }: TypedField, value: ExtraFieldValue): string {
  const isEmptied = value === 0 && (!isMandatory || (minValue ?? 0) > 0);
  return value === null || isEmptied ? "" : String(value);
}

export const chosenValues = (value: ExtraFieldValue): (string | number)[] =>
  ensureArray(value).filter((one): one is string | number => typeof one !== "boolean" && Boolean(one));

/** The choices with these values, in the field's own order. */
export const choicesAmong = (choices: readonly CategoryFieldChoice[], values: readonly unknown[]) =>
  choices.filter(({ value }) => value !== null && values.includes(value));

export const offers = (field: Pick<CategoryField, "choices">, value: string): boolean =>
  field.choices.some((choice) => choice.value === value);

/** Without a price type the price is fixed, and a negotiable price is a fixed one too. */
export function completePriceTypes(
  field: Pick<CategoryField, "choices">,
  value: ExtraFieldValue,
): (string | number)[] {
  const types = chosenValues(value);
  const lacksPrice = types.every((type) => type === PriceType.NEGOTIABLE);
  return lacksPrice && offers(field, PriceType.FIXED_PRICE) ? [PriceType.FIXED_PRICE, ...types] : types;
}

/** Pressing the chosen type again returns to a fixed price. */
export const computeSelectedValues = (current: readonly unknown[], pressed: string | number | null) =>
  current.includes(pressed) ? [PriceType.FIXED_PRICE] : [pressed];
