import type { AppStateValue } from "./appLifecycle/types.ts";
import type { Permission, PermissionStatus } from "./permissions/types.ts";
import type { SystemNotification } from "./push/types.ts";
import type { ServiceReport } from "./reports/types.ts";

export type ControlledPermission = Permission | "notifications";

/** "unreachable": joined to a network that leads nowhere. */
export type ControlledConnection = "online" | "offline" | "unreachable";

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Settings of the phone that outlast a restart of the app. */
export interface DeviceSettings {
  permissions: Partial<Record<ControlledPermission, PermissionStatus>>;
  connection: ControlledConnection | null;
  insets: Insets | null;
  /** How presence prompts are answered; null leaves that to the person. */
  presence: "accept" | "cancel" | null;
  /** Whether the phone may find out where it is at all. */
  locationServices: boolean;
  /** Whether a phone of the "hms" build has Google's services all the same. */
  googleServices: boolean;
  /** Laid over the settings of the edition when the app starts. */
  editionSettings: Readonly<Record<string, unknown>>;
}

/**
 * What a person or the system does to a phone, for the browser build: `window.device`. Null always gives the answer back to
 * the browser. Browser tests set things before the app starts by `presetDevice` of e2e/device.
 */
export interface DeviceControls {
  /** "denied" can be asked for: the app's request then shows a prompt, whose answer holds from there on. */
  setPermission(permission: ControlledPermission, status: PermissionStatus | null): void;
  setConnection(connection: ControlledConnection | null): void;
  setAppState(state: AppStateValue | null): void;
  showKeyboard(height?: number): void;
  hideKeyboard(): void;
  /** Answers whether the app consumed the press. */
  pressBack(): boolean;
  answerPresence(answer: DeviceSettings["presence"]): void;
  setLocationServices(on: boolean): void;
  setInsets(insets: Partial<Insets> | null): void;
  /** Opens the app through a link while it runs. */
  openLink(url: string): void;
  setGoogleServices(arePresent: boolean): void;
  /** What the system shows of received messages, the oldest first. */
  readonly notifications: readonly SystemNotification[];
  /** Taps the notification with this id, or the newest; answers whether there was one. */
  openNotification(id?: string): boolean;
  /** Presses a campaign that leads to this address. */
  clickCampaign(navigationURL: string): void;
  /** What the app told analytics, engagement, social events and performance since its start, the oldest first. */
  readonly reports: readonly ServiceReport[];
  /** What the app handed to the device since its start, the oldest first. */
  readonly log: readonly DeviceEvent[];
}

/** One thing that the app asked of the device and that leaves no trace in the page. */
export interface DeviceEvent {
  kind: "announcement" | "open" | "share" | "copy" | "settings" | "review" | "badge" | "statusBar";
  value: string;
}

declare global {
  interface Window {
    device: DeviceControls;
  }
}
