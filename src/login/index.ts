export * from "./actions";
export * from "./constants";
export { deferUsername, getDeferredUsername } from "./deferredUsername";
export { getCodeErrorText, getGenericSessionErrorMessages } from "./errorTexts";
export { ensureConsistentAuth, FirebaseAuth, useIsFirebaseLoggedIn } from "./firebase";
export * from "./hooks";
export { closeLoginSaga } from "./nextScreen";
export {
  localSavedAccountsReducer,
  localSavedAccountsSaga,
  removeLocalSavedAccount,
  selectHasLocalSavedAccounts,
  selectLocalSavedAccounts,
} from "./rememberedAccounts";
export { restoreSaga, sessionSaga } from "./sagas";
export type * from "./types";
export { validateTargetSaga, verificationCodeSaga } from "./verificationCode";
