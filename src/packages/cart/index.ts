export * from "./hooks";
export { packagesCartReducer } from "./reducer";
export { paymentSaga } from "./sagas";
export * from "./selectors";
