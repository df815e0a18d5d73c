export { BaseToast, type BaseToastProps } from "./BaseToast";
export { Toast } from "./Toast";
export {
  ActionableToast,
  ErrorToast,
  FullWidthToast,
  InfoToast,
  SuccessToast,
  type ToastRendererProps,
  WarningToast,
} from "./toasts";
export type { ToastProps, ToastRecord, ToastType } from "./types";
