import type { FieldValues } from "react-hook-form";
import type { FormStore } from "src/generic/forms";

/** What the server refused counts as wrong until it is edited, whatever the field's own rules say. */
export function useIsFormReady<Values extends FieldValues>({ formState }: FormStore<Values>): boolean {
  const { isValid, errors } = formState;
  return isValid && Object.keys(errors).length === 0;
}
