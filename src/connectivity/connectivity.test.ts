import { runSaga } from "redux-saga";
import { Toast } from "src/generic";
import { MainRoutes } from "src/navigation";
import { recordNavigation } from "src/navigation/testing";
import { type ConnectionState, connectivity } from "src/platform/connectivity";
import { afterEach, expect, it, vi } from "vitest";
import { internetSaga } from "./sagas";

afterEach(() => void vi.restoreAllMocks());

const offline = "The internet connection appears to be offline";
const online = "You're back online!";

it.each<[string, (boolean | null)[], string[], string?]>([
  ["the first reading is no news", [false], []],
  ["what is unknown or repeated changes nothing", [true, null, true, null], []],
  ["a lost connection comes back", [true, false, null, false, true], [offline, online]],
  ["the no-internet screen says it all by itself", [true, false, true], [], MainRoutes.NO_INTERNET],
])("%s", async (_title, readings, toasts, route = MainRoutes.TAB) => {
  let report: (state: ConnectionState) => void = () => undefined;
  vi.spyOn(connectivity, "configure").mockReturnValue();
  vi.spyOn(connectivity, "onChange").mockImplementation((listener) => {
    report = listener;
    return () => undefined;
  });
  recordNavigation([route]);
  const show = vi.spyOn(Toast, "show").mockReturnValue();
  const task = runSaga({}, internetSaga);
  for (const isInternetReachable of readings) {
    report({ isConnected: true, isInternetReachable });
    await Promise.resolve();
  }
  expect(show.mock.calls.map(([toast]) => toast.text2)).toEqual(toasts);
  task.cancel();
});
