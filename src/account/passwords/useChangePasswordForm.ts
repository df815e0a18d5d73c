import { useDefaultForm } from "src/generic/forms";
import { useChangePassword, useIsSessionInStatuses } from "src/login";
import { SessionStatus, useResetSessionError } from "src/session";

export interface PasswordValues {
  /** Only the form that changes a password has this field. */
  oldPassword: string;
  newPassword: string;
  confirmationPassword: string;
}

const busyStatuses = [SessionStatus.UPDATING_USER_DATA];

export function useChangePasswordForm() {
  const { form, disabled } = useDefaultForm<PasswordValues>({
    oldPassword: "",
    newPassword: "",
    confirmationPassword: "",
  });
  const changePassword = useChangePassword();
  const forgetSessionError = useResetSessionError();
  const submit = form.handleSubmit(({ newPassword, oldPassword }) => {
    forgetSessionError();
    changePassword(newPassword, oldPassword);
  });
  return { form, disabled, onSubmit: () => void submit(), loading: useIsSessionInStatuses(busyStatuses) };
}
