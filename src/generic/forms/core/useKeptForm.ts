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

/** A form in which whoever is logged out while they type finds it again on their return. The place names the form. */
export function useKeptForm<Values extends FieldValues>(place: string, defaultValues: DefaultValues<Values>) {
  const store = useStore();
  const unsent = useUnsent<Partial<Values>>(place, {});
  const defaultForm = useDefaultForm<Values>(defaultValues);
  const { form } = defaultForm;

  useEffect(() => {
    for (const [name, value] of Object.entries(unsent.current)) {
      form.setValue(name as Path<Values>, value, {
        shouldTouch: true,
        shouldDirty: true,
        shouldValidate: true,
      });
    }
    unsent.current = {};
  }, [form, unsent]);

  // The fields reset their values when they go, which is after this.
  useLayoutEffect(
    () => () => {
      if (selectHasSessionEnded(store.getState())) {
        unsent.current = getChanged(form);
      }
    },
    [form, unsent, store],
  );
  return defaultForm;
}
