import { useEffect, useLayoutEffect } from "react";
import type { DefaultValues, FieldValues, Path } from "react-hook-form";
import { useStore } from "src/core";
import { selectHasSessionEnded, useUnsent } from "src/session";
import type { FormStore } from "../types";
import { useDefaultForm } from "./useDefaultForm";

const getChanged = <Values extends FieldValues>({ getValues, getFieldState }: FormStore<Values>) =>
  Object.fromEntries(
    Object.entries(getValues()).filter(([name]) => getFieldState(name as Path<Values>).isDirty),
  ) as Partial<Values>;

/**
 * Whoever is logged out while they type finds it again on their return, as soon as the form is ready for it. The place
 * names the form.
 */
export function useKeptValues<Values extends FieldValues>(
  form: FormStore<Values>,
  place: string,
  isReady = true,
): void {
  const store = useStore();
  const unsent = useUnsent<Partial<Values>>(place, {});

  useEffect(() => {
    if (!isReady) {
      return;
    }
    for (const [name, value] of Object.entries(unsent.current)) {
      form.setValue(name as Path<Values>, value, {
        shouldTouch: true,
        shouldDirty: true,
        shouldValidate: true,
      });
    }
    unsent.current = {};
  }, [form, unsent, isReady]);

  // The fields reset their values when they go, which is after this.
  useLayoutEffect(
    () => () => {
      if (selectHasSessionEnded(store.getState())) {
        unsent.current = getChanged(form);
      }
    },
    [form, unsent, store],
  );
}

export function useKeptForm<Values extends FieldValues>(place: string, defaultValues: DefaultValues<Values>) {
  const defaultForm = useDefaultForm<Values>(defaultValues);
  useKeptValues(defaultForm.form, place);
  return defaultForm;
}
