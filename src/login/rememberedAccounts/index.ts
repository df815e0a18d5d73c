export * from "./actions";
export { localSavedAccountsReducer } from "./reducer";
export {
  getCreatedPassword,
  getPasswordForLocalSavedAccount,
  localSavedAccountsSaga,
  saveLocalSavedAccount,
  updateRememberedPassword,
} from "./sagas";
export * from "./selectors";
