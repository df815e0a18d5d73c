import type { FieldValues, RegisterOptions, UseFormReturn } from "react-hook-form";
import type { Choice } from "../rows";

/** The values of a form with what is known of its fields. */
export type FormStore<Values extends FieldValues = FieldValues> = UseFormReturn<Values>;
export type FieldName<Values> = Extract<keyof Values, string>;

type ValueRules = RegisterOptions<Record<string, unknown>, string>;

/**
 * Applied in this order, and the first that fails gives the field its message. Lengths and patterns look at texts
 * alone, bounds at what reads as a number.
 */
export interface FieldRules {
  required?: string | false;
  min?: { value: number; message: string };
  max?: { value: number; message: string };
  minLength?: { value: number; message: string };
  maxLength?: { value: number; message: string };
  pattern?: { value: RegExp; message: string };
  validate?: ValueRules["validate"];
}

/** What every field hook returns and every bound input takes. */
export interface FormFieldBinding<Value = string, Change = Value> {
  value: Value;
  onChange(value: Change): void;
  /** Null while nobody has touched the field. */
  isValid: boolean | null;
  errorCaption?: string;
  wasTouched: boolean;
}

export type ChoiceFieldBinding<Value> = FormFieldBinding<
  Value | null,
  Choice<NonNullable<Value> | null> | null
>;
export type MultipleChoiceFieldBinding<Value> = FormFieldBinding<
  readonly Value[] | null,
  readonly Choice<Value | null>[] | null
>;
