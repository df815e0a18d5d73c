import { Toast } from "src/generic/toast";
import { ERROR_TOAST_TIME } from "./constants";

/** Its title is the same in every language. */
export const showFailureToast = (text: string): void =>
  Toast.show({ type: "error", text1: "Oops!", text2: text, visibilityTime: ERROR_TOAST_TIME });
