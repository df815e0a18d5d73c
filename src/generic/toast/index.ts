export { BaseToast } from "./BaseToast";
export { Toast } from "./Toast";
export { ActionableToast, ErrorToast, FullWidthToast, InfoToast, SuccessToast, WarningToast } from "./toasts";
export type { ToastRecord } from "./types";
