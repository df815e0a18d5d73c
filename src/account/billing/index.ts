export { OptionList as BillingAndPackagesList } from "src/generic/rows";
export { InvoiceDocumentsList } from "./components/InvoiceDocumentsList";
export { InvoicesList } from "./components/InvoicesList";
export * from "./hooks";
export * from "./menuRows";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
export type * from "./types";
