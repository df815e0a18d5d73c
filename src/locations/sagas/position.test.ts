import { createTestStore, fakeNetwork, json } from "src/api/testing";
import { LocationRefineAction } from "src/core";
import { eventually } from "src/core/testing";
import {
  checkAndRequestLocationProviderEnabled,
  checkOrRequestLocationPermissions,
} from "src/generic/permissions";
import { recordNavigation } from "src/navigation/testing";
import { fusedPosition, position } from "src/platform/position";
import "src/platform/testing";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { setServiceConfigured, updateLocationCoordinates } from "../actions";
import { locationServiceReducer } from "../reducer";
import {
  checkHMSLocationSettings,
  getHMSLocation,
  locationServiceConfigureSaga,
  locationServiceSaga,
  updateLocationSaga,
} from "./position";

vi.mock("src/generic/permissions", () => ({
  checkOrRequestLocationPermissions: vi.fn(),
  checkAndRequestLocationProviderEnabled: vi.fn(),
}));

const { REFINE_AND_GO_BACK } = LocationRefineAction;
const beirut = { id: 2, externalID: "1-2", name: "Beirut", slug: "beirut", level: 2 };
const here = { latitude: 33.9, longitude: 35.5 };

function setUp({ isConfigured = true } = {}) {
  const created = createTestStore({
    reducers: { locationService: locationServiceReducer },
    sagas: [locationServiceSaga],
  });
  onTestFinished(created.stop);
  created.store.dispatch(setServiceConfigured(isConfigured));
  const service = () => created.store.getState().locationService;
  return { ...created, service, ended: () => eventually(() => expect(service().isLoading).toBe(false)) };
}

beforeEach(() => {
  vi.mocked(checkOrRequestLocationPermissions).mockResolvedValue(true);
  vi.mocked(checkAndRequestLocationProviderEnabled).mockResolvedValue(true);
  vi.spyOn(position, "getCurrentPosition").mockResolvedValue(here);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

it("hands on the location closest to the device, longitude first", async () => {
  const sent = fakeNetwork(() => json(beirut));
  const { store, actions, service, ended } = setUp();
  store.dispatch(updateLocationCoordinates(false, REFINE_AND_GO_BACK, { page: "home" }));
  store.dispatch(updateLocationCoordinates(false, REFINE_AND_GO_BACK));
  await ended();
  expect(sent.map(({ url }) => url.pathname)).toEqual(["/api/location/coordinates/35.5/33.9"]);
  const coordinates = { lat: 33.9, lng: 35.5 };
  expect(service().closestLocationNode).toEqual({ location: beirut, coordinates });
  expect(actions.filter(({ type }) => type === REFINE_AND_GO_BACK)).toEqual([
    {
      type: REFINE_AND_GO_BACK,
      location: beirut,
      closestLocationCoordinates: coordinates,
      trackingParameters: null,
    },
  ]);
  expect(actions).toContainEqual({
    type: "ANALYTICS/TRACK_EVENT",
    trackedEvent: { event: "select_loc_current", parameters: { page: "home" } },
  });
});

it("only reads the coordinates when no location is wanted", async () => {
  const sent = fakeNetwork(() => json(beirut));
  const { store, actions, service, ended } = setUp();
  store.dispatch(updateLocationCoordinates(true, REFINE_AND_GO_BACK));
  await ended();
  expect(service().closestLocationNode).toEqual({ location: null, coordinates: { lat: 33.9, lng: 35.5 } });
  expect(sent).toEqual([]);
  expect(actions.map(({ type }) => type)).not.toContain(REFINE_AND_GO_BACK);
});

it("follows what the device reports once it is set up", async () => {
  let changeProvider: Parameters<typeof position.onProviderChange>[0] = () => {};
  vi.spyOn(position, "onProviderChange").mockImplementation((listener) => {
    changeProvider = listener;
    return () => {};
  });
  const ready = vi.spyOn(position, "ready").mockRejectedValueOnce(new Error("no services"));
  const { run, service } = setUp({ isConfigured: false });
  await run(locationServiceConfigureSaga).toPromise();
  expect(service()).toMatchObject({ isServiceConfigured: false, error: 2 });

  ready.mockResolvedValue();
  await run(locationServiceConfigureSaga).toPromise();
  changeProvider({ enabled: false, status: 2 });
  expect(service()).toMatchObject({
    isServiceConfigured: true,
    isLocationServiceEnabled: false,
    authorizationStatus: 2,
  });
});

it("does nothing before it is set up", () => {
  const { store, service } = setUp({ isConfigured: false });
  store.dispatch(updateLocationCoordinates(true));
  expect(service()).toMatchObject({ isLoading: false, error: null });
  expect(checkOrRequestLocationPermissions).not.toHaveBeenCalled();
});

it.each([
  ["the permission is refused", () => vi.mocked(checkOrRequestLocationPermissions).mockResolvedValue(false)],
  ["location is off", () => vi.mocked(checkAndRequestLocationProviderEnabled).mockResolvedValue(false)],
])("shows the way to the settings when %s", async (_, refuse) => {
  const navigation = recordNavigation();
  refuse();
  const { store, service, ended } = setUp();
  store.dispatch(updateLocationCoordinates(false));
  await ended();
  await eventually(() => expect(navigation.current().name).toBe("systemSettingsModal"));
  expect(service()).toMatchObject({ error: 1, isLoading: false });
});

it("ends with an error when there is no position, and can be asked again", async () => {
  vi.mocked(position.getCurrentPosition).mockRejectedValueOnce(new Error("none"));
  const { store, service, ended } = setUp();
  store.dispatch(updateLocationCoordinates(true));
  await ended();
  expect(service().error).toBe(2);
  store.dispatch(updateLocationCoordinates(true));
  await ended();
  expect(service()).toMatchObject({ error: null, closestLocationNode: { coordinates: { lat: 33.9 } } });
});

it("can be asked again after a cancelled update", async () => {
  vi.mocked(position.getCurrentPosition).mockReturnValueOnce(new Promise(() => {}));
  const { run, service } = setUp();
  const request = { skipFetchingLocationNode: true, refinementAction: null, trackingParameters: null };
  const task = run(updateLocationSaga, request);
  await eventually(() => expect(position.getCurrentPosition).toHaveBeenCalled());
  task.cancel();
  expect(service().isLoading).toBe(false);
});

it("Huawei builds wait ten seconds for their own positions", async () => {
  vi.useFakeTimers();
  vi.spyOn(fusedPosition, "requestUpdates").mockResolvedValue();
  let report: Parameters<typeof fusedPosition.onLocations>[0] = () => {};
  const stop = vi.fn();
  vi.spyOn(fusedPosition, "onLocations").mockImplementation((listener) => {
    report = listener;
    return stop;
  });
  const { run } = setUp();

  const found = run(getHMSLocation).toPromise();
  await vi.advanceTimersByTimeAsync(9_000);
  report([]);
  report([here]);
  expect(await found).toEqual(here);

  const tooLate = expect(run(getHMSLocation).toPromise()).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(10_000);
  await tooLate;
  expect(stop).toHaveBeenCalledTimes(2);
});

it("Huawei builds get a position that comes before the request is answered, and give up on a silent request", async () => {
  vi.useFakeTimers();
  const listen = vi.spyOn(fusedPosition, "onLocations");
  vi.spyOn(fusedPosition, "requestUpdates")
    .mockImplementationOnce(async () => listen.mock.lastCall?.[0]([here]))
    .mockReturnValueOnce(new Promise(() => {}));
  const { run } = setUp();
  const outcomes: unknown[] = [];
  for (const _ of ["early", "silent"]) {
    run(getHMSLocation)
      .toPromise()
      .then(
        (found) => outcomes.push(found),
        () => outcomes.push("none"),
      );
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(outcomes).toEqual([here, "none"]);
});

it("Huawei builds need every source of a position", async () => {
  const settings = {
    isHMSLocationPresent: true,
    isHMSLocationUsable: true,
    isNetworkLocationUsable: true,
    isLocationUsable: true,
    isGnssUsable: true,
    isGpsUsable: true,
  };
  const checkSettings = vi.spyOn(fusedPosition, "checkSettings");
  const { run } = setUp();
  const check = () => run(checkHMSLocationSettings).toPromise();
  checkSettings.mockResolvedValue(settings);
  expect(await check()).toBe(true);
  checkSettings.mockResolvedValue({ ...settings, isGpsUsable: false });
  expect(await check()).toBe(false);
  checkSettings.mockRejectedValue(new Error("no services"));
  expect(await check()).toBe(false);
});
