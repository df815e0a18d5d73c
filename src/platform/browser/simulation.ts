import type { AppStateValue } from "../appLifecycle/types.ts";
import type { DeviceControls, DeviceEvent, DeviceSettings } from "../controls.ts";
import type { SystemNotification } from "../push/types.ts";
import { IS_SANDBOX_BUILD } from "../release";
import type { ServiceReport } from "../reports/types.ts";
import { createSignal, createValue } from "../signal";

const SETTINGS_KEY = "device/settings";
const DEFAULT_KEYBOARD_HEIGHT = 300;
const LOG_LENGTH = 200;

const initialSettings: DeviceSettings = {
  permissions: {},
  connection: null,
  insets: null,
  presence: null,
  locationServices: true,
  googleServices: false,
  editionSettings: {},
};

function readSettings(): DeviceSettings {
  if (!IS_SANDBOX_BUILD) {
    return initialSettings;
  }
  try {
    const stored: Partial<DeviceSettings> = JSON.parse(sessionStorage.getItem(SETTINGS_KEY) ?? "{}");
    return { ...initialSettings, ...stored };
  } catch {
    return initialSettings;
  }
}

/** What the controls say of the phone; the services read it and follow its changes. */
export const simulation = {
  settings: createValue<DeviceSettings>(readSettings()),
  appState: createValue<AppStateValue | null>(null),
  keyboardHeight: createValue(0),
  links: createSignal<string>(),
  campaignClicks: createSignal<string>(),
  notifications: createValue<readonly SystemNotification[]>([]),
  openedNotifications: createSignal<SystemNotification>(),
  backPress: { dispatch: (): boolean => false },
};

/** What outside services were told. */
export const serviceReports: ServiceReport[] = [];

/** The system takes a tapped notification away and brings its app to the foreground. */
export function openNotification(id?: string): boolean {
  const shown = simulation.notifications.get();
  const tapped = id === undefined ? shown.at(-1) : shown.find((notification) => notification.id === id);
  if (!tapped) {
    return false;
  }
  simulation.notifications.set(shown.filter((notification) => notification !== tapped));
  if (simulation.appState.get() !== null) {
    simulation.appState.set("active");
  }
  simulation.openedNotifications.emit(tapped);
  return true;
}

const log: DeviceEvent[] = [];

export function record(kind: DeviceEvent["kind"], value: string): void {
  log.push({ kind, value });
  log.splice(0, log.length - LOG_LENGTH);
}

function change(settings: Partial<DeviceSettings>): void {
  const next = { ...simulation.settings.get(), ...settings };
  sessionStorage.setItem(SETTINGS_KEY, JSON.stringify(next));
  simulation.settings.set(next);
}

export const controls: DeviceControls = {
  setPermission(permission, status) {
    const { [permission]: _, ...others } = simulation.settings.get().permissions;
    change({ permissions: status === null ? others : { ...others, [permission]: status } });
  },
  setConnection: (connection) => change({ connection }),
  setAppState: (state) => simulation.appState.set(state),
  showKeyboard: (height = DEFAULT_KEYBOARD_HEIGHT) => simulation.keyboardHeight.set(height),
  hideKeyboard: () => simulation.keyboardHeight.set(0),
  pressBack: () => simulation.backPress.dispatch(),
  answerPresence: (presence) => change({ presence }),
  setLocationServices: (locationServices) => change({ locationServices }),
  setInsets: (insets) => change({ insets: insets && { top: 0, right: 0, bottom: 0, left: 0, ...insets } }),
  openLink: (url) => simulation.links.emit(url),
  setGoogleServices: (googleServices) => change({ googleServices }),
  get notifications() {
    return simulation.notifications.get();
  },
  openNotification,
  clickCampaign: (navigationURL) => simulation.campaignClicks.emit(navigationURL),
  reports: serviceReports,
  log,
};

if (IS_SANDBOX_BUILD && typeof window !== "undefined") {
  window.device = controls;
}
