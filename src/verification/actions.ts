import { createResourceActions } from "src/api";

export const UserVerificationActions = Object.freeze({
  ...createResourceActions("USERVERIFICATION"),
  CLEAR_VERIFICATION: "USERVERIFICATION/CLEAR_VERIFICATION",
} as const);

/** Forgets the photos that were taken for a verification. */
export const clearDraftVerification = () => ({ type: UserVerificationActions.CLEAR_VERIFICATION });
