export type PushData = Readonly<Record<string, string>>;

/** What the system shows of a message. */
export interface DisplayPart {
  title?: string;
  body?: string;
  image?: string;
}

/** A notification in the system's list. */
export interface SystemNotification extends DisplayPart {
  id: string;
  data: PushData;
  /** Comes from the engagement service, which follows its messages itself. */
  isCampaign?: boolean;
}

export type EndSubscription = () => void;

/** A message of Firebase Cloud Messaging. Only one with a display part is shown by the system. */
export interface CloudMessage {
  messageId: string;
  notification?: DisplayPart;
  data?: PushData;
}

/** Firebase Cloud Messaging, for devices with Google's services. */
export interface CloudMessaging {
  /** Null where nothing can send messages. */
  getToken(): Promise<string | null>;
  /** Messages that come while the app is in the foreground. */
  onMessage(listener: (message: CloudMessage) => void): EndSubscription;
  /** Tapped notifications that bring the running app to the foreground. */
  onNotificationOpenedApp(listener: (message: CloudMessage) => void): EndSubscription;
  /** The message whose tap started the app. */
  getInitialNotification(): Promise<CloudMessage | null>;
  /**
   * Must be called as the app's code loads: the system may start it for the handler alone. On phones that also hears of messages
   * which others than the reader should get, as the system shows them by itself.
   */
  setBackgroundMessageHandler(handler: (message: CloudMessage) => Promise<unknown>): void;
}

/** A message of Push Kit: the data is JSON text. */
export interface PushKitMessage {
  data?: string;
}

export interface PushKitExtras {
  push_from?: string;
  notification?: { data?: PushData };
}

export interface OpenedPushKitNotification {
  extras?: PushKitExtras;
}

/** What the app itself asks Push Kit to show. */
interface PushKitNotification {
  title: string;
  message: string;
  priority: "max";
  importance: "max";
  bigPictureUrl?: string;
  data: PushData;
}

export interface PushKitSubscription {
  remove(): void;
}

/** Huawei's Push Kit, for devices without Google's services. The system shows nothing of its messages by itself. */
export interface PushKit {
  getToken(scope: string): Promise<{ token?: string }>;
  onTokenReceived(listener: (event: { token: string }) => void): PushKitSubscription;
  onRemoteMessageReceived(listener: (message: PushKitMessage) => void): PushKitSubscription;
  onNotificationOpenedApp(listener: (notification: OpenedPushKitNotification) => void): PushKitSubscription;
  getInitialNotification(): Promise<OpenedPushKitNotification | null>;
  localNotification(notification: PushKitNotification): Promise<void>;
  setBackgroundMessageHandler(handler: (message: PushKitMessage) => Promise<unknown>): void;
}
