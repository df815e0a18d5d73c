import { simulation } from "../browser/simulation.ts";
import { createValue } from "../signal";
import { createLookout, hasAnswer } from "./lookout.ts";
import type { ConnectionState, Connectivity, ConnectivityOptions } from "./types.ts";

export type * from "./types.ts";

const UNREACHABLE_RETRY = 5_000;

const options: ConnectivityOptions = { reachabilityLongTimeout: 60_000 };

const state = createValue<ConnectionState>({ isConnected: null, isInternetReachable: null });
let followers = 0;
let nextProbe: ReturnType<typeof setTimeout> | undefined;
let running: Promise<void> | undefined;

function isConnected(): boolean {
  const { connection } = simulation.settings.get();
  return connection ? connection !== "offline" : navigator.onLine;
}

/** A device can be connected to a network that leads nowhere: only an answer from the page's own server tells. */
async function isReachable(): Promise<boolean> {
  const { connection } = simulation.settings.get();
  if (connection) {
    return connection === "online";
  }
  const hasJustLoaded = state.get().isConnected === null;
  return hasJustLoaded || hasAnswer(location.origin);
}

function report(next: ConnectionState): void {
  const known = state.get();
  if (next.isConnected !== known.isConnected || next.isInternetReachable !== known.isInternetReachable) {
    state.set({ ...known, ...next });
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

const lookout = createLookout(
  async () => {
    await refresh();
    return state.get().isInternetReachable === true;
  },
  () => {
    const { renewals = 0, ...known } = state.get();
    state.set({ ...known, renewals: renewals + 1 });
  },
);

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
    // Nobody waits for an answer of the server as long as the last one was good.
    if (!state.get().isInternetReachable || !isConnected()) {
      await refresh();
    }
    return state.get();
  },
  hasInternet: isReachable,
  onChange(listener) {
    followers += 1;
    const stop = state.subscribe(listener);
    if (state.get().isConnected === null) {
      void refresh();
    } else {
      listener(state.get());
    }
    if (followers === 1) {
      planNextProbe();
    }
    return () => {
      followers -= 1;
      stop();
      if (followers === 0) {
        planNextProbe();
      }
    };
  },
  setWaiting: (isWaiting) => (isWaiting ? lookout.begin() : lookout.end()),
};
