import { _, ErrorTracker } from "src/core";
import { Toast } from "../toast";
import { PickerErrorCode } from "./constants";

type PickerErrorHandlers = Partial<Record<PickerErrorCode, (error: unknown) => void>>;

const codeOf = (error: unknown): unknown =>
  typeof error === "object" && error !== null && "code" in error ? error.code : undefined;

/** Hands a failed pick to the handler of its code. Others are told and reported, unless the person changed their mind. */
export function handlePickerError(error: unknown, handlers: PickerErrorHandlers = {}): void {
  const code = codeOf(error);
  const handle = Object.entries(handlers).find(([handled]) => handled === code)?.[1];
  if (handle) {
    handle(error);
  } else if (code !== PickerErrorCode.PICKER_CANCELLED) {
    Toast.show({ type: "error", text1: _("This photo can't be added. Please try another one.") });
    ErrorTracker.captureException(error);
  }
}
