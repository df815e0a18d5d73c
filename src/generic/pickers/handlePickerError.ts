import { _, ErrorTracker } from "src/core";
import { Toast, tellNotSaved } from "../toast";
import { PickerErrorCode } from "./constants";

type PickerErrorHandlers = Partial<Record<PickerErrorCode, (error: unknown) => void>>;

const codeOf = (error: unknown): unknown =>
  typeof error === "object" && error !== null && "code" in error ? error.code : undefined;

const isByChoice = (code: unknown) =>
  code === PickerErrorCode.PICKER_CANCELLED || code === PickerErrorCode.PERMISSION_MISSING;

/** No space on the device would help. */
const cameraFailures: readonly unknown[] = [
  PickerErrorCode.FAILED_TO_OPEN_CAMERA,
  PickerErrorCode.CAMERA_IS_NOT_AVAILABLE,
];

/** Hands a failed pick to the handler of its code. Others are told and reported, unless the person changed their mind. */
export function handlePickerError(error: unknown, handlers: PickerErrorHandlers = {}): void {
  const code = codeOf(error);
  const handle = Object.entries(handlers).find(([handled]) => handled === code)?.[1];
  if (handle) {
    handle(error);
    return;
  }
  if (isByChoice(code)) {
    return;
  }
  ErrorTracker.captureException(error);
  if (code === PickerErrorCode.NO_IMAGE_DATA_FOUND) {
    Toast.show({ type: "error", text1: _("This photo can't be added. Please try another one.") });
  } else if (code === PickerErrorCode.NOT_FETCHED) {
    Toast.show({
      type: "error",
      text1: _("The photos could not be loaded"),
      text2: _("Check your connection, or choose fewer photos."),
    });
  } else if (cameraFailures.includes(code)) {
    Toast.show({ type: "error", text1: _("The photo could not be added") });
  } else {
    tellNotSaved(_("The photo could not be added"));
  }
}
