import { expect, jest, test } from "@jest/globals";
import { type AlertButton, alerts } from "src/platform/alerts";
import { system } from "src/platform/system";

/** Android's dialogs, whose person presses Back at once. */
jest.mock("react-native/Libraries/NativeModules/specs/NativeDialogManagerAndroid", () => ({
  __esModule: true,
  default: {
    getConstants: () => ({ buttonClicked: "buttonClicked", dismissed: "dismissed" }),
    showAlert({ cancelable }: { cancelable: boolean }, _fail: unknown, answer: (action: string) => void) {
      if (cancelable) {
        answer("dismissed");
      }
    },
  },
}));

const onAndroid = system.isAndroid ? test : test.skip;

const ok: AlertButton = { text: "OK" };
const cancel: AlertButton = { text: "Cancel", style: "cancel" };

onAndroid.each([
  { question: "that can be cancelled", buttons: [cancel, ok], answer: "Cancel" },
  { question: "with a single answer", buttons: [ok], answer: "nothing" },
  { question: "whose buttons alone may answer", buttons: [cancel, ok], cancelable: false, answer: "nothing" },
])("Back answers a question $question: $answer", ({ buttons, answer, ...options }) => {
  let given = "nothing";
  const answering = buttons.map((button) => ({ ...button, onPress: () => (given = button.text) }));
  alerts.alert("Delete it?", "", answering, options);
  expect(given).toBe(answer);
});
