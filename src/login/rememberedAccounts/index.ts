export * from "./actions";
export { localSavedAccountsReducer } from "./reducer";
export { getPasswordForLocalSavedAccount, localSavedAccountsSaga, saveLocalSavedAccount } from "./sagas";
export * from "./selectors";
