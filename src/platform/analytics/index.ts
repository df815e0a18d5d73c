import { type ReportingService, report } from "../reports";
import { system } from "../system";
import type { Analytics } from "./types.ts";

export type * from "./types.ts";

const service: ReportingService = "analytics";
let isCollecting = true;

export const analytics: Analytics = {
  logEvent(name, parameters) {
    if (isCollecting) {
      report({ service, action: "event", name, value: parameters });
    }
  },
  setUserID: (id) => report({ service, action: "user", value: id }),
  setUserProperty: (name, value) => report({ service, action: "userProperty", name, value }),
  async setCollectionEnabled(isEnabled) {
    isCollecting = isEnabled;
    report({ service, action: "setting", name: "collection", value: isEnabled });
  },
  async setSessionTimeout(milliseconds) {
    report({ service, action: "setting", name: "sessionTimeout", value: milliseconds });
  },
  getAppInstanceID: async () => system.deviceId,
};
