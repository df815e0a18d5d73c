interface EngagedUser {
  id: string;
  email: string;
  phoneNumber: string;
  name: string;
  gender: string;
  /** A moment in ISO 8601, UTC. */
  birthday: string | undefined;
  /** Attributes that only this app sets. */
  custom: Readonly<Record<string, string>>;
}

type PushTokenKind = "fcm" | "pushKit";

/** Invites people back by push messages and by campaigns shown in the app. */
export interface Engagement {
  initialize(workspaceID: string): void;
  /** Lets campaigns appear over the screens. */
  showCampaigns(): void;
  setUser(user: EngagedUser): void;
  setUserAttribute(name: string, value: boolean | undefined): void;
  setUserLocation(coordinates: { lat: number; lng: number }): void;
  logout(): void;
  trackEvent(name: string, attributes: Readonly<Record<string, string>>): void;
  /** Prepares the device for push messages, once people have allowed them. */
  allowPush(): void;
  registerPushToken(kind: PushTokenKind, token: string): void;
  /** Counts a received message that belongs to a campaign. */
  handlePushPayload(payload: Readonly<Record<string, string>>): void;
  /** Calls back with the link of each pressed campaign that has one; returns the end of it. */
  onCampaignClicked(listener: (navigationURL: string) => void): () => void;
}
