import { useCallback, useMemo } from "react";
import type { FieldValues } from "react-hook-form";
import type { Choice } from "../../rows";
import type {
  ChoiceFieldBinding,
  FieldName,
  FieldRules,
  FormStore,
  MultipleChoiceFieldBinding,
} from "../types";
import { useFormField } from "./useFormField";

/** The field holds the value of the choice that was made, or null. */
export function useChoiceFormField<Values extends FieldValues, Name extends FieldName<Values>>(
  form: FormStore<Values>,
  name: Name,
  rules: () => FieldRules,
): ChoiceFieldBinding<Values[Name]> {
  const { value, onChange, isValid, errorCaption, wasTouched } = useFormField(form, name, rules);
  const choose = useCallback(
    (choice: Choice<unknown> | null) => onChange((choice?.value || null) as Values[Name]),
    [onChange],
  );
  return useMemo(
    () => ({ value: value || null, onChange: choose, isValid, errorCaption, wasTouched }),
    [value, choose, isValid, errorCaption, wasTouched],
  );
}

type Item<Value> = Extract<Value, readonly unknown[]>[number];

/** The field holds the list of the chosen values. */
export function useMultipleChoiceFormField<Values extends FieldValues, Name extends FieldName<Values>>(
  form: FormStore<Values>,
  name: Name,
  rules: () => FieldRules,
): MultipleChoiceFieldBinding<Item<Values[Name]>> {
  const { value, onChange, isValid, errorCaption, wasTouched } = useFormField(form, name, rules);
  const choose = useCallback(
    (choices: readonly Choice<unknown>[] | null) =>
      onChange((choices ?? []).map((choice) => choice.value).filter(Boolean) as Values[Name]),
    [onChange],
  );
  return useMemo(
    () => ({ value: value || null, onChange: choose, isValid, errorCaption, wasTouched }),
    [value, choose, isValid, errorCaption, wasTouched],
  );
}
