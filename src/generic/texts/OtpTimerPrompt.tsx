import { _, useGetOTPTimerSeconds } from "src/core";
import { Text } from "src/kit";

/** Says how long to wait before another one-time code can be sent. */
export function OtpTimerPrompt() {
  const seconds = useGetOTPTimerSeconds();
  return seconds > 0 ? <Text status="info">{_("(Try again in {seconds})", { seconds })}</Text> : null;
}
