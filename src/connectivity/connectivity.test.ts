import { runSaga } from "redux-saga";
import { afterReturnOnline } from "src/api";
import { Toast } from "src/generic";
import { MainRoutes } from "src/navigation";
import { recordNavigation } from "src/navigation/testing";
import { type ConnectionState, connectivity } from "src/platform/connectivity";
import { afterEach, expect, it, vi } from "vitest";
import { internetSaga } from "./sagas";

afterEach(() => void vi.restoreAllMocks());

const offline = "The internet connection appears to be offline";
const online = "You're back online!";

/** Runs the saga; the answer reports a state of the connection. */
function start() {
  const listeners: ((state: ConnectionState) => void)[] = [];
  vi.spyOn(connectivity, "configure").mockReturnValue();
  vi.spyOn(connectivity, "onChange").mockImplementation((listener) => {
    listeners.push(listener);
    return () => undefined;
  });
  const task = runSaga({}, internetSaga);
  const report = async (state: Omit<ConnectionState, "isConnected">) => {
    for (const listener of listeners) {
      listener({ isConnected: true, ...state });
    }
    await Promise.resolve();
  };
  return { report, stop: () => task.cancel() };
}

it.each<[string, (boolean | null)[], string[], string?]>([
  ["the first reading is no news", [false], []],
  ["what is unknown or repeated changes nothing", [true, null, true, null], []],
  ["a lost connection comes back", [true, false, null, false, true], [offline, online]],
  ["the no-internet screen says it all by itself", [true, false, true], [], MainRoutes.NO_INTERNET],
])("%s", async (_title, readings, toasts, route = MainRoutes.TAB) => {
  recordNavigation([route]);
  const show = vi.spyOn(Toast, "show").mockReturnValue();
  const { report, stop } = start();
  for (const isInternetReachable of readings) {
    await report({ isInternetReachable });
  }
  expect(show.mock.calls.map(([toast]) => toast.text2)).toEqual(toasts);
  stop();
});

it("asks again for what was lost when one connection replaced another", async () => {
  const ask = vi.fn();
  const forget = afterReturnOnline(ask);
  const { report, stop } = start();
  for (const renewals of [0, 0, 1]) {
    await report({ isInternetReachable: true, renewals });
  }
  expect(ask).toHaveBeenCalledOnce();
  forget();
  stop();
});
