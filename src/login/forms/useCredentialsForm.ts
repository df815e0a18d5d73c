import { LoginUsernameType, useI18n } from "src/core";
import { type FormStore, useDefaultForm } from "src/generic/forms";
import { SessionErrorKey } from "src/session/constants";
import { loadingSessionStatuses } from "../constants";
import { useIsSessionInStatuses } from "../hooks";
import type { Credentials, Username } from "../types";
import {
  type FieldMessages,
  useGenericSessionErrorMessagesForFields,
  useRulesAfterRefusal,
  useSessionFieldsValidation,
} from "./sessionErrors";
import { useCleanForm } from "./useCleanForm";
import { useIsFormReady } from "./useIsFormReady";

interface CredentialsForm {
  form: FormStore<Credentials>;
  /** Something may be submitted. */
  isReady: boolean;
  isBusy: boolean;
  /** Name of the session error that marks the field. */
  refusalOf(field: keyof Credentials): string | undefined;
}

/** The field that names the account. */
export const usernameField = (type: LoginUsernameType): "email" | "phoneNumber" =>
  type === LoginUsernameType.EMAIL ? "email" : "phoneNumber";

/** For a field that is left: what the server has refused stays refused until it is edited. */
export function judgeUnlessRefused(
  { getFieldState, trigger }: FormStore<Credentials>,
  name: keyof Credentials,
): void {
  if (!getFieldState(name).invalid) {
    void trigger(name);
  }
}

/** A form on which the identity server's refusals show; `messages` adds to what every such form shows on the username. */
export function useCredentialsForm(
  type: LoginUsernameType,
  username: Username | undefined,
  messages: FieldMessages<keyof Credentials>,
): CredentialsForm {
  const { _ } = useI18n();
  const field = usernameField(type);
  const { form } = useDefaultForm<Credentials>({ email: "", phoneNumber: "", password: "", ...username });
  const malformed =
    type === LoginUsernameType.EMAIL ? _("This email is not valid.") : _("This phone number is not valid.");
  useSessionFieldsValidation(form, {
    ...useGenericSessionErrorMessagesForFields([field]),
    [SessionErrorKey.INPUT]: { [field]: malformed },
    ...messages,
  });
  useRulesAfterRefusal(form);
  useCleanForm(form);
  return {
    form,
    isReady: useIsFormReady(form),
    isBusy: useIsSessionInStatuses(loadingSessionStatuses),
    refusalOf: (name) => form.formState.errors[name]?.type,
  };
}
