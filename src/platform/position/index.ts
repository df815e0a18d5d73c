import { openDialog } from "../browser/dialog.ts";
import { controls, simulation } from "../browser/simulation.ts";
import { systemTexts } from "../browser/texts.ts";
import { DeviceError } from "../deviceError.ts";
import { permissions } from "../permissions";
import { errors, fusedLocations, PositionFailure, providerChanges, TIME_LIMIT } from "./positionEvents.ts";
import {
  type AuthorizationStatus,
  type Coordinates,
  type FusedPositionService,
  type PositionService,
  PROVIDER_PROMPT_DECLINED,
  type ProviderChange,
} from "./types.ts";

export * from "./types.ts";

const { UNKNOWN, PERMISSION_DENIED, TOOK_TOO_LONG } = PositionFailure;

const isProviderOn = () => simulation.settings.get().locationServices;

async function readProvider(): Promise<ProviderChange> {
  const permission = await permissions.check("location");
  const statuses: Partial<Record<typeof permission, AuthorizationStatus>> = { granted: 3, blocked: 2 };
  return { enabled: isProviderOn(), status: statuses[permission] ?? 0 };
}

const reportProvider = async () => providerChanges.emit(await readProvider());

const codes: Record<number, number> = { 1: PERMISSION_DENIED, 2: UNKNOWN, 3: TOOK_TOO_LONG };

function readPosition(maximumAge: number): Promise<Coordinates> {
  return new Promise((resolve, reject) => {
    const fail = (code: number) => reject(new DeviceError(code, "No position"));
    const { location = "granted" } = simulation.settings.get().permissions;
    if (!isProviderOn() || location !== "granted") {
      fail(isProviderOn() ? PERMISSION_DENIED : UNKNOWN);
      return;
    }
    // While the browser waits for an answer to its permission question, its own time limit does not run.
    const limit = setTimeout(() => fail(TOOK_TOO_LONG), TIME_LIMIT);
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => {
        clearTimeout(limit);
        resolve({ latitude: coords.latitude, longitude: coords.longitude, accuracy: coords.accuracy });
      },
      ({ code }) => {
        clearTimeout(limit);
        fail(codes[code] ?? UNKNOWN);
      },
      { enableHighAccuracy: true, maximumAge, timeout: TIME_LIMIT },
    );
  });
}

function offerToSwitchOn(): Promise<boolean> {
  const texts = systemTexts();
  return new Promise((resolve) => {
    const decline = () => resolve(false);
    const accept = () => {
      controls.setLocationServices(true);
      resolve(true);
    };
    openDialog({
      title: texts.locationOff,
      message: texts.locationOffHint,
      actions: [
        { text: texts.noThanks, onPress: decline },
        { text: texts.turnOn, emphasis: "primary", onPress: accept },
      ],
      onDismiss: decline,
    });
  });
}

let followed: Promise<void> | undefined;

async function followProvider(): Promise<void> {
  simulation.settings.subscribe(reportProvider);
  const browserPermission = await navigator.permissions.query({ name: "geolocation" });
  browserPermission.addEventListener("change", reportProvider);
}

export const position: PositionService = {
  async ready() {
    followed ??= followProvider();
    await followed;
    await reportProvider();
  },
  onProviderChange: providerChanges.subscribe,
  onError: errors.subscribe,
  async getCurrentPosition({ maximumAge }) {
    try {
      return await readPosition(maximumAge);
    } catch (error) {
      errors.emit(error instanceof DeviceError ? Number(error.code) : UNKNOWN);
      throw error;
    }
  },
  async isProviderEnabled() {
    return isProviderOn();
  },
  async enableProvider() {
    if (!isProviderOn() && !(await offerToSwitchOn())) {
      throw new DeviceError(PROVIDER_PROMPT_DECLINED, "Location services stay off");
    }
  },
};

export const fusedPosition: FusedPositionService = {
  async checkSettings() {
    const isOn = isProviderOn() || (await offerToSwitchOn());
    return {
      isHMSLocationPresent: true,
      isHMSLocationUsable: isOn,
      isNetworkLocationUsable: isOn,
      isLocationUsable: isOn,
      isGnssUsable: isOn,
      isGpsUsable: isOn,
    };
  },
  async requestUpdates() {
    // Without a position there is no update: the caller has a time limit of its own.
    readPosition(0).then(
      (found) => fusedLocations.emit([found]),
      () => {},
    );
  },
  onLocations: fusedLocations.subscribe,
};
