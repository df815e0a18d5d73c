export { BaseToast } from "./BaseToast";
export { showFailedOutcome } from "./showFailedOutcome";
export { createStorageNotice, tellNotSaved } from "./storageNotice";
export { Toast } from "./Toast";
export { ActionableToast, ErrorToast, FullWidthToast, InfoToast, SuccessToast, WarningToast } from "./toasts";
export type { ToastRecord } from "./types";
