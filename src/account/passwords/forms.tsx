import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { KeyboardAwareScrollView } from "src/generic/layout";
import { Button } from "src/kit";
import {
  useCleanForm,
  useGenericSessionErrorMessagesForFields,
  useRulesAfterRefusal,
  useSessionFieldsValidation,
} from "src/login";
import { SessionErrorKey } from "src/session";
import { Dimensions } from "src/theme";
import { ChangePasswordFields, CreatePasswordFields } from "./fields";
import { useChangePasswordForm } from "./useChangePasswordForm";

interface ContainerProps {
  children: ReactNode;
  disabled: boolean;
  onSubmit: () => void;
  submitButtonText: string;
}

function PasswordFormContainer({ children, disabled, onSubmit, submitButtonText }: ContainerProps) {
  return (
    <KeyboardAwareScrollView contentContainerStyle={styles.content}>
      {children}
      <Button
        {...addTestID("submitButton")}
        size="large"
        disabled={disabled}
        onPress={onSubmit}
        style={styles.submit}
      >
        {submitButtonText}
      </Button>
    </KeyboardAwareScrollView>
  );
}

export function ChangePasswordForm() {
  const { form, disabled, loading, onSubmit } = useChangePasswordForm();
  useSessionFieldsValidation(form, {
    ...useGenericSessionErrorMessagesForFields(["newPassword"]),
    [SessionErrorKey.INVALID_OLD_PASSWORD]: { oldPassword: _("The old password is invalid.") },
    [SessionErrorKey.VALIDATION_ERROR]: {
      newPassword: _("The password is invalid."),
      oldPassword: _("Missing old password"),
    },
  });
  useRulesAfterRefusal(form);
  useCleanForm(form);
  return (
    <PasswordFormContainer
      disabled={disabled || loading}
      onSubmit={onSubmit}
      submitButtonText={_("Change password")}
    >
      <ChangePasswordFields form={form} disabled={loading} onSubmit={onSubmit} />
    </PasswordFormContainer>
  );
}

export function CreatePasswordForm() {
  const { form, disabled, loading, onSubmit } = useChangePasswordForm();
  useCleanForm(form);
  return (
    <PasswordFormContainer
      disabled={disabled || loading}
      onSubmit={onSubmit}
      submitButtonText={_("Create password")}
    >
      <CreatePasswordFields form={form} disabled={loading} onSubmit={onSubmit} />
    </PasswordFormContainer>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: Dimensions.primarySpacing },
  submit: { marginTop: Dimensions.sectionSpacing },
});
