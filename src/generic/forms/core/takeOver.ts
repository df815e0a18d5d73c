import type { FieldValues, Path } from "react-hook-form";
import type { FormStore } from "../types";

/** Shows newer values, except in the fields that keep what was typed, with their messages. */
export function takeOver<Values extends FieldValues>(
  form: FormStore<Values>,
  values: Values,
  isKept: (name: Path<Values>) => boolean,
): void {
  const kept = (Object.keys(values) as Path<Values>[])
    .filter(isKept)
    .map((name) => ({ name, value: form.getValues(name), error: form.getFieldState(name).error }));
  form.reset(values);
  for (const { name, value, error } of kept) {
    form.setValue(name, value, { shouldTouch: true, shouldDirty: true });
    if (error) {
      form.setError(name, error);
    }
  }
}
