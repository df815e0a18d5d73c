import { system } from "../system";
import type { SMSReader } from "./types.ts";

export type * from "./types.ts";

const TIMEOUT_MESSAGE = "Timeout Error.";
const nothing = () => {};

export const smsReader: SMSReader = {
  listen(onMessage) {
    if (!system.isAndroid) {
      return nothing;
    }
    // Loaded late, as it has no part for iOS and fails there. Phones without Google's services fail, too.
    const subscription = import("react-native-otp-verify")
      .then(({ startOtpListener }) =>
        startOtpListener((text) => {
          if (text !== TIMEOUT_MESSAGE) {
            onMessage(text);
          }
        }),
      )
      .catch(() => null);
    return () => void subscription.then((started) => started?.remove());
  },
};
