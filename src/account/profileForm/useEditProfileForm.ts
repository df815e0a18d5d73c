import { useEffect, useState } from "react";
import { select, useRunSaga, watchLeading } from "src/core";
import { type FormStore, useKeptForm } from "src/generic/forms";
import { useIsSessionInStatuses } from "src/login";
import {
  SessionStatus,
  selectUserProfile,
  type UserProfile,
  useResetSessionError,
  useUserProfile,
} from "src/session";
import { take } from "typed-redux-saga";
import type { finishSubmission } from "../profile/actions";
import { EditProfileActions } from "../profile/constants";
import { useSubmitChangedProfileValues } from "./useSubmitChangedProfileValues";
import { type ProfileFormValues, toProfileFormValues } from "./values";

type ProfileForm = FormStore<ProfileFormValues>;
type Field = keyof ProfileFormValues;

const fields: readonly Field[] = [
  "name",
  "description",
  "email",
  "phoneNumber",
  "whatsappNumber",
  "gender",
  "birthday",
];
const busyStatuses = [SessionStatus.SENDING_OTP, SessionStatus.UPDATING_USER_DATA];

/** Shows the stored profile, except in the fields that keep what was typed, with their messages. */
function takeOver(form: ProfileForm, profile: UserProfile | null, isKept: (name: Field) => boolean): void {
  const kept = fields
    .filter(isKept)
    .map((name) => ({ name, value: form.getValues(name), error: form.getFieldState(name).error }));
  form.reset(toProfileFormValues(profile));
  for (const { name, value, error } of kept) {
    form.setValue(name, value, { shouldTouch: true, shouldDirty: true });
    if (error) {
      form.setError(name, error);
    }
  }
}

/** True from the press on "Save" until the form shows the outcome, which would wipe anything typed in between. */
function useIsSubmitting(form: ProfileForm): boolean {
  const runSaga = useRunSaga();
  const [isSubmitting, setSubmitting] = useState(false);
  useEffect(() => {
    function* followSubmission() {
      setSubmitting(true);
      const { refusedFields } = yield* take<ReturnType<typeof finishSubmission>>(
        EditProfileActions.VERIFY_DONE,
      );
      // This also brings back a number that was cleared: the server has no way to remove one.
      takeOver(form, yield* select(selectUserProfile), (name) => refusedFields.includes(name));
      setSubmitting(false);
    }
    const task = runSaga(() => watchLeading(EditProfileActions.SUBMIT_PROFILE, followSubmission));
    return () => task.cancel();
  }, [form, runSaga]);
  return isSubmitting;
}

export function useEditProfileForm() {
  const profile = useUserProfile();
  const { form, disabled } = useKeptForm<ProfileFormValues>("profile", toProfileFormValues(profile));
  useEffect(() => takeOver(form, profile, (name) => form.getFieldState(name).isTouched), [form, profile]);
  const isSubmitting = useIsSubmitting(form);
  const forgetSessionError = useResetSessionError();
  useEffect(forgetSessionError, [forgetSessionError]);
  return {
    form,
    disabled,
    loading: useIsSessionInStatuses(busyStatuses) || isSubmitting,
    onSave: useSubmitChangedProfileValues(form),
  };
}
