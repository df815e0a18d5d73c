import { useRef, useState } from "react";
import { createFormControl, type DefaultValues, type FieldValues, useForm } from "react-hook-form";
import type { FormStore } from "../types";

const mode = "onChange";

/** Hands over the values of the fields on screen alone; the form also holds the defaults of all others. */
function createStore<Values extends FieldValues>(defaultValues: DefaultValues<Values>) {
  const { formControl } = createFormControl<Values>({ mode, defaultValues });
  const { control } = formControl;
  const handleSubmit: FormStore<Values>["handleSubmit"] = (onValid, onInvalid) =>
    formControl.handleSubmit((values, event) => {
      const onScreen = Object.entries(values).filter(([name]) => control._names.mount.has(name));
      return onValid(Object.fromEntries(onScreen) as typeof values, event);
    }, onInvalid);
  return { ...formControl, handleSubmit };
}

interface DefaultForm<Values extends FieldValues> {
  form: FormStore<Values>;
  /** There is nothing to submit: the form is unchanged, or not valid. */
  disabled: boolean;
  resetRef: { readonly current: FormStore<Values>["reset"] };
}

/** A form that judges each change. Name every field in the default values; later ones change nothing. */
export function useDefaultForm<Values extends FieldValues>(
  defaultValues: DefaultValues<Values>,
): DefaultForm<Values> {
  const [formControl] = useState(() => createStore<Values>(defaultValues));
  const form = useForm<Values>({ formControl, mode });
  const { isValid, dirtyFields } = form.formState;
  const resetRef = useRef(form.reset);
  return { form, disabled: !isValid || Object.keys(dirtyFields).length === 0, resetRef };
}
