/** Firebase Cloud Messaging or Huawei's Push Kit. */
export type PushService = "fcm" | "pushKit";

export const isPushService = (name: string): name is PushService => name === "fcm" || name === "pushKit";

export interface PushMessage {
  id: string;
  service: PushService;
  /** What the system shows; a message without it carries data alone. */
  notification?: { title?: string; body?: string; image?: string };
  data?: Record<string, string>;
  /** Sent by the engagement service. */
  isCampaign?: boolean;
  /** Push Kit only: this text in place of the data. */
  raw?: string;
}

/** A token with what is known of its device. */
export interface PushDevice {
  /** The token. */
  id: string;
  service: PushService;
  /** Whoever the app registered the device for; null for nobody. */
  userExternalID: string | null;
  language: string | null;
}
