export const PushMessageType = {
  /** With a title and a text that the system shows. */
  NOTIFICATION: "notification",
  DATA_ONLY: "data_only",
} as const;
export type PushMessageType = (typeof PushMessageType)[keyof typeof PushMessageType];

/** What a push message tells the app. */
export interface PushMessageData {
  readonly url?: string;
  readonly type?: string;
  readonly title?: string;
  readonly description?: string;
  /** The toast's type. */
  readonly appearance?: string;
  readonly roomXID?: string;
  readonly createdAt?: string;
  readonly [field: string]: string | undefined;
}

export type PushMessageListener = (data: PushMessageData | undefined, type: PushMessageType) => void;

export type PushSubscription = { remove(): void } | (() => void) | undefined;
