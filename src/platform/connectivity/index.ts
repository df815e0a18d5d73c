import { simulation } from "../browser/simulation.ts";
import { httpFetch, withTimeoutSignal } from "../http";
import { createValue } from "../signal";
import type { ConnectionState, Connectivity, ConnectivityOptions } from "./types.ts";

export type * from "./types.ts";

const PROBE_LIMIT = 15_000;
const UNREACHABLE_RETRY = 5_000;

const options: Partial<ConnectivityOptions> & Pick<ConnectivityOptions, "reachabilityLongTimeout"> = {
  reachabilityLongTimeout: 60_000,
};

const state = createValue<ConnectionState>({ isConnected: null, isInternetReachable: null });
let followers = 0;
let nextProbe: ReturnType<typeof setTimeout> | undefined;
let running: Promise<void> | undefined;

function isConnected(): boolean {
  const { connection } = simulation.settings.get();
  return connection ? connection !== "offline" : navigator.onLine;
}

async function isReachable(): Promise<boolean> {
  const { connection } = simulation.settings.get();
  if (connection) {
    return connection === "online";
  }
  const { reachabilityUrl, reachabilityTest } = options;
  if (!reachabilityUrl) {
    return navigator.onLine;
  }
  try {
    return await withTimeoutSignal(PROBE_LIMIT, async (signal) => {
      const response = await httpFetch(reachabilityUrl, { signal, cache: "no-store" });
      return reachabilityTest ? reachabilityTest(response) : response.ok;
    });
  } catch {
    return false;
  }
}

function report(next: ConnectionState): void {
  const known = state.get();
  if (next.isConnected !== known.isConnected || next.isInternetReachable !== known.isInternetReachable) {
    state.set(next);
  }
}

function planNextProbe(): void {
  clearTimeout(nextProbe);
  if (followers > 0 && isConnected()) {
    const wait = state.get().isInternetReachable ? options.reachabilityLongTimeout : UNREACHABLE_RETRY;
    nextProbe = setTimeout(refresh, wait);
  }
}

async function probe(): Promise<void> {
  const connected = isConnected();
  if (!connected) {
    report({ isConnected: false, isInternetReachable: false });
    return;
  }
  const reachable = await isReachable();
  report({ isConnected: isConnected(), isInternetReachable: reachable && isConnected() });
}

function refresh(): Promise<void> {
  running ??= probe().finally(() => {
    running = undefined;
    planNextProbe();
  });
  return running;
}

/** A change makes the running probe's answer stale: it is asked anew. */
async function onChangedConnection(): Promise<void> {
  if (!isConnected()) {
    report({ isConnected: false, isInternetReachable: false });
  }
  await running;
  await refresh();
}

if (typeof window !== "undefined") {
  window.addEventListener("online", onChangedConnection);
  window.addEventListener("offline", onChangedConnection);
}
simulation.settings.subscribe(onChangedConnection);

export const connectivity: Connectivity = {
  configure(changes) {
    Object.assign(options, changes);
    if (followers > 0) {
      void onChangedConnection();
    }
  },
  async fetch() {
    await refresh();
    return state.get();
  },
  onChange(listener) {
    followers += 1;
    const stop = state.subscribe(listener);
    if (state.get().isConnected !== null) {
      listener(state.get());
    }
    void refresh();
    return () => {
      followers -= 1;
      stop();
      planNextProbe();
    };
  },
};
