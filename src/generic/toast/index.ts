export { BaseToast } from "./BaseToast";
export { useToastFloor } from "./floor";
export { showFailedOutcome } from "./showFailedOutcome";
export { createStorageNotice, tellNotSaved } from "./storageNotice";
export { Toast } from "./Toast";
export { ActionableToast, ErrorToast, FullWidthToast, InfoToast, SuccessToast, WarningToast } from "./toasts";
export type { ToastRecord } from "./types";
