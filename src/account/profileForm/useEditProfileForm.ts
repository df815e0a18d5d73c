import { useEffect } from "react";
import { select, useRunSaga, watchEvery } from "src/core";
import { type FormStore, useDefaultForm } from "src/generic/forms";
import { useIsSessionInStatuses } from "src/login";
import {
  SessionStatus,
  selectUserProfile,
  type UserProfile,
  useResetSessionError,
  useUserProfile,
} from "src/session";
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

function useStoredProfile(form: ProfileForm, profile: UserProfile | null): void {
  const runSaga = useRunSaga();
  useEffect(() => takeOver(form, profile, (name) => form.getFieldState(name).isTouched), [form, profile]);

  // This also brings back a number that was cleared: the server has no way to remove one.
  useEffect(() => {
    function* showOutcome({ refusedFields }: ReturnType<typeof finishSubmission>) {
      takeOver(form, yield* select(selectUserProfile), (name) => refusedFields.includes(name));
    }
    const task = runSaga(() => watchEvery(EditProfileActions.VERIFY_DONE, showOutcome));
    return () => task.cancel();
  }, [form, runSaga]);
}

export function useEditProfileForm() {
  const profile = useUserProfile();
  const { form, disabled } = useDefaultForm<ProfileFormValues>(toProfileFormValues(profile));
  useStoredProfile(form, profile);
  const forgetSessionError = useResetSessionError();
  useEffect(forgetSessionError, [forgetSessionError]);
  return {
    form,
    disabled,
    loading: useIsSessionInStatuses(busyStatuses),
    onSave: useSubmitChangedProfileValues(form),
  };
}
