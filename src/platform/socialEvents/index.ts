import { type ReportingService, report } from "../reports";
import type { SocialEvents } from "./types.ts";

export type * from "./types.ts";

const service: ReportingService = "socialEvents";

export const socialEvents: SocialEvents = {
  logEvent: (name, parameters) => report({ service, action: "event", name, value: parameters }),
  setUserID: (id) => report({ service, action: "user", value: id }),
};
