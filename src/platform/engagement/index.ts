import { type ReportingService, report } from "../reports";
import { campaignClicks } from "./campaigns";
import type { Engagement } from "./types.ts";

export type * from "./types.ts";

const service: ReportingService = "engagement";

export const engagement: Engagement = {
  initialize: (workspaceID) => report({ service, action: "initialize", value: workspaceID }),
  showCampaigns: () => report({ service, action: "showCampaigns" }),
  setUser: (user) => report({ service, action: "user", value: user }),
  setUserAttribute: (name, value) => report({ service, action: "userAttribute", name, value }),
  setUserLocation: (coordinates) => report({ service, action: "location", value: coordinates }),
  logout: () => report({ service, action: "logout" }),
  trackEvent: (name, attributes) => report({ service, action: "event", name, value: attributes }),
  allowPush: () => report({ service, action: "allowPush" }),
  registerPushToken: (kind, token) => report({ service, action: "pushToken", name: kind, value: token }),
  handlePushPayload: (payload) => report({ service, action: "pushPayload", value: payload }),
  onCampaignClicked: campaignClicks.subscribe,
};
