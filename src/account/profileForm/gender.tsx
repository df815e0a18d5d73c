import { useCallback, useMemo } from "react";
import type { FieldValues } from "react-hook-form";
import { Gender, useI18n } from "src/core";
import {
  ChoiceDropdown,
  type ChoiceDropdownProps,
  type FieldName,
  type FieldRules,
  type FormStore,
  useChoiceFormField,
} from "src/generic/forms";
import type { Choice } from "src/generic/rows";

export function useGenderChoices(): Choice<string>[] {
  const { _ } = useI18n();
  return useMemo(
    () => [
      { label: _("Male"), value: Gender.MALE },
      { label: _("Female"), value: Gender.FEMALE },
      { label: _("Prefer not to say"), value: Gender.PREFER_NOT_TO_SAY },
    ],
    [_],
  );
}

export function useGenderFormField<Values extends FieldValues, Name extends FieldName<Values>>(
  form: FormStore<Values>,
  name: Name,
) {
  const { _ } = useI18n();
  const choices = useGenderChoices();
  const getRules = useCallback(
    (): FieldRules => ({
      validate: (value) =>
        !value || choices.some((choice) => choice.value === value) || _("This is not a valid gender"),
    }),
    [_, choices],
  );
  return useChoiceFormField(form, name, getRules);
}

export function GenderSection(props: Omit<ChoiceDropdownProps<string>, "choices">) {
  const { _ } = useI18n();
  return (
    <ChoiceDropdown
      label={_("Gender")}
      placeholder={_("Please select your gender")}
      {...props}
      choices={useGenderChoices()}
    />
  );
}
