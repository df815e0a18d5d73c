import { useCallback } from "react";
import { useDispatch } from "react-redux";
import type { UserProfileChanges } from "src/session/types";
import { EditProfileActions } from "./constants";

/** What follows a submission. */
export type SubmitReason = "userInitiated" | "reviewDetailsBeforeSell" | "userVerification" | "register";

export type SubmittedProfile = UserProfileChanges & { phoneNumber?: string; email?: string };

export const submitProfile = (values: SubmittedProfile, reason: SubmitReason = "userInitiated") => ({
  type: EditProfileActions.SUBMIT_PROFILE,
  ...values,
  reason,
});

export function useSubmitProfile(): (values: SubmittedProfile, reason?: SubmitReason) => void {
  const dispatch = useDispatch();
  return useCallback((values, reason) => void dispatch(submitProfile(values, reason)), [dispatch]);
}

/** Ends a submission. The fields named are those that the identity server did not take. */
export const finishSubmission = (refusedFields: readonly string[]) => ({
  type: EditProfileActions.VERIFY_DONE,
  refusedFields,
});
