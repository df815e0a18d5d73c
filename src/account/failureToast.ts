import { Toast } from "src/generic/toast";

const READING_TIME = 6000;

/** Says that something was not saved. The title is the same in every language. */
export const showSaveWarning = (text: string): void =>
  Toast.show({ type: "warning", text1: "Oops!", text2: text, visibilityTime: READING_TIME });
