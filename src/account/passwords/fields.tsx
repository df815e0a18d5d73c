import { _ } from "src/core";
import { type FormStore, usePasswordFormField } from "src/generic/forms";
import { PasswordInput } from "src/generic/inputs";
import type { PasswordValues } from "./useChangePasswordForm";

interface FieldsProps {
  form: FormStore<PasswordValues>;
  disabled?: boolean;
}

function NewPasswordFields({
  form,
  disabled,
  placeholder,
  oldPasswordFieldName,
}: FieldsProps & { placeholder: string; oldPasswordFieldName?: "oldPassword" }) {
  const password = usePasswordFormField(form, "newPassword", {
    withMinLength: true,
    withPatternValidation: true,
    oldPasswordFieldName,
  });
  const confirmation = usePasswordFormField(form, "confirmationPassword", {
    confirmationFieldName: "newPassword",
  });
  return (
    <>
      <PasswordInput
        {...password}
        placeholder={placeholder}
        autoComplete="new-password"
        disabled={disabled}
        testID="newPassword"
      />
      <PasswordInput
        {...confirmation}
        placeholder={_("Confirm new Password")}
        autoComplete="new-password"
        disabled={disabled}
        testID="confirmationPassword"
      />
    </>
  );
}

export const CreatePasswordFields = (props: FieldsProps) => (
  <NewPasswordFields {...props} placeholder={_("Password")} />
);

export function ChangePasswordFields({ form, disabled }: FieldsProps) {
  const current = usePasswordFormField(form, "oldPassword");
  return (
    <>
      <PasswordInput
        {...current}
        placeholder={_("Current Password")}
        autoComplete="current-password"
        disabled={disabled}
        testID="oldPassword"
      />
      <NewPasswordFields
        form={form}
        disabled={disabled}
        placeholder={_("New Password")}
        oldPasswordFieldName="oldPassword"
      />
    </>
  );
}
