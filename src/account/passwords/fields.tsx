import { _ } from "src/core";
import { type FormStore, usePasswordFormField } from "src/generic/forms";
import { PasswordInput, type TextFormFieldInputProps } from "src/generic/inputs";
import type { PasswordValues } from "./useChangePasswordForm";

interface FieldsProps {
  form: FormStore<PasswordValues>;
  disabled?: boolean;
  /** For the Enter key in the last field. */
  onSubmit?: () => void;
}

/** These fields have no label: the placeholder names them. */
const UnlabelledPasswordInput = (props: TextFormFieldInputProps) => (
  <PasswordInput {...props} accessibilityLabel={props.placeholder} />
);

function NewPasswordFields({
  form,
  disabled,
  onSubmit,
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
      <UnlabelledPasswordInput
        {...password}
        placeholder={placeholder}
        autoComplete="new-password"
        disabled={disabled}
        testID="newPassword"
      />
      <UnlabelledPasswordInput
        {...confirmation}
        placeholder={_("Confirm new Password")}
        autoComplete="new-password"
        disabled={disabled}
        onSubmitEditing={onSubmit}
        testID="confirmationPassword"
      />
    </>
  );
}

export const CreatePasswordFields = (props: FieldsProps) => (
  <NewPasswordFields {...props} placeholder={_("Password")} />
);

export function ChangePasswordFields({ form, disabled, onSubmit }: FieldsProps) {
  const current = usePasswordFormField(form, "oldPassword");
  return (
    <>
      <UnlabelledPasswordInput
        {...current}
        placeholder={_("Current Password")}
        autoComplete="current-password"
        disabled={disabled}
        testID="oldPassword"
      />
      <NewPasswordFields
        form={form}
        disabled={disabled}
        onSubmit={onSubmit}
        placeholder={_("New Password")}
        oldPasswordFieldName="oldPassword"
      />
    </>
  );
}
