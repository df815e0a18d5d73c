import { useEffect, useState } from "react";
import { select, useRunSaga, watchLeading } from "src/core";
import { type FormStore, takeOver, useKeptForm } from "src/generic/forms";
import { useIsSessionInStatuses } from "src/login";
import { SessionStatus, selectUserProfile, useResetSessionError, useUserProfile } from "src/session";
import { take } from "typed-redux-saga";
import type { finishSubmission } from "../profile/actions";
import { EditProfileActions } from "../profile/constants";
import { useSubmitChangedProfileValues } from "./useSubmitChangedProfileValues";
import { type ProfileFormValues, toProfileFormValues } from "./values";

const busyStatuses = [SessionStatus.SENDING_OTP, SessionStatus.UPDATING_USER_DATA];

/** True from the press on "Save" until the form shows the outcome, which would wipe anything typed in between. */
function useIsSubmitting(form: FormStore<ProfileFormValues>): boolean {
  const runSaga = useRunSaga();
  const [isSubmitting, setSubmitting] = useState(false);
  useEffect(() => {
    function* followSubmission() {
      setSubmitting(true);
      const { refusedFields } = yield* take<ReturnType<typeof finishSubmission>>(
        EditProfileActions.VERIFY_DONE,
      );
      // This also brings back a number that was cleared: the server has no way to remove one.
      const profile = yield* select(selectUserProfile);
      takeOver(form, toProfileFormValues(profile), (name) => refusedFields.includes(name));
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
  useEffect(
    () => takeOver(form, toProfileFormValues(profile), (name) => form.getFieldState(name).isTouched),
    [form, profile],
  );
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
