import { useCallback, useEffect, useMemo, useRef } from "react";
import { type FieldValues, useFormState, useWatch } from "react-hook-form";
import type { FieldName, FieldRules, FormFieldBinding, FormStore } from "../types";

type Fields = Record<string, unknown>;

/** Inside the field hooks one kind of form is as good as another: names and values are checked at their calls. */
const asFields = (form: unknown) => form as FormStore<Fields>;

function useRegistration(
  { register, unregister, resetField, trigger, getFieldState }: FormStore<Fields>,
  name: string,
  ruleSet: FieldRules,
) {
  // On each render, as a reset of the form forgets its fields.
  useEffect(() => {
    register(name, ruleSet);
  });

  const judgedBy = useRef(ruleSet);
  useEffect(() => {
    if (judgedBy.current === ruleSet) {
      return;
    }
    judgedBy.current = ruleSet;
    const { isTouched, invalid } = getFieldState(name);
    // Without a name nothing gets an error, only the form's validity is worked out again.
    void trigger(isTouched || invalid ? name : []);
  }, [ruleSet, name, trigger, getFieldState]);

  useEffect(
    () => () => {
      resetField(name);
      unregister(name, { keepValue: true, keepDefaultValue: true });
    },
    [name, resetField, unregister],
  );
}

/** Registers a field and binds an input to it. A new `rules` function stands for new rules. */
export function useFormField<Values extends FieldValues, Name extends FieldName<Values>>(
  form: FormStore<Values>,
  name: Name,
  rules: () => FieldRules,
): FormFieldBinding<Values[Name]> {
  const store = asFields(form);
  const { control, setValue } = store;
  const ruleSet = useMemo(rules, [rules]);
  useRegistration(store, name, ruleSet);

  const value = useWatch({ control, name, exact: true }) as Values[Name];
  const { errors, touchedFields } = useFormState({ control, name, exact: true });
  const error = errors[name];
  const errorCaption = error?.message;
  const wasTouched = touchedFields[name] === true || error !== undefined;
  const isValid = wasTouched ? error === undefined : null;

  const onChange = useCallback(
    (next: Values[Name]) =>
      setValue(name, next, { shouldTouch: true, shouldDirty: true, shouldValidate: true }),
    [setValue, name],
  );
  return useMemo(
    () => ({ value, onChange, isValid, errorCaption, wasTouched }),
    [value, onChange, isValid, errorCaption, wasTouched],
  );
}
