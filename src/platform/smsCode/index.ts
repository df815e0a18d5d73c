import { IS_SANDBOX_BUILD } from "../release";
import { sandboxOrigin } from "../serviceAddresses";
import { system } from "../system";
import type { SMSReader } from "./types.ts";

export type * from "./types.ts";

const nothing = () => {};

export const smsReader: SMSReader = {
  listen(onMessage) {
    if (!IS_SANDBOX_BUILD || !sandboxOrigin || !system.isAndroid) {
      return nothing;
    }
    const line = new EventSource(`${sandboxOrigin}/sandbox/sms`, { withCredentials: true });
    line.onmessage = ({ data }) => onMessage(String(data));
    return () => line.close();
  },
};
