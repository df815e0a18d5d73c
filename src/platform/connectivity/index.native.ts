import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { createSignal } from "../signal";
import { createLookout, hasAnswer } from "./lookout.ts";
import type { ConnectionState, Connectivity, ConnectivityOptions } from "./types.ts";

export type * from "./types.ts";

/** Milliseconds. A call may suspend mobile data, and the first request after a rest often fails although the phone is online. */
const PATIENCE = 3000;

type Reading = Pick<NetInfoState, "type" | "isConnected" | "isInternetReachable">;

const changes = createSignal<ConnectionState>();
let getSite: ConnectivityOptions["getSite"];
let newest: Reading | null = null;
let told: ConnectionState | null = null;
let renewals = 0;
/** Set while a connection that was there seems lost, and nobody has been told yet. */
let doubt: { timer: ReturnType<typeof setTimeout>; isOver: boolean } | null = null;

const toState = ({ isConnected, isInternetReachable }: Reading): ConnectionState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
  renewals,
});

function tell(state: Reading): void {
  clearTimeout(doubt?.timer);
  doubt = null;
  told = toState(state);
  changes.emit(told);
}

function startDoubt(): void {
  const started = { timer: setTimeout(endPatience, PATIENCE), isOver: false };
  function endPatience() {
    started.isOver = true;
    if (newest?.isInternetReachable === false) {
      tell(newest);
    }
  }
  doubt = started;
}

/** The toolkit asks it, too. The site itself may be down, or out of reach in this network alone. */
const NEUTRAL_GROUND = "https://clients3.google.com/generate_204";

/**
 * Android tests a network that led nowhere again after minutes only, and some VPNs never pass its test: an answer of the site
 * counts for more.
 */
const lookout = createLookout(
  async () => Boolean(newest?.isConnected && getSite && (await hasAnswer(getSite()))),
  () => newest && hear({ ...newest, isInternetReachable: true }, true),
);

function hear(state: Reading, isRenewed = doubt !== null || newest?.type !== state.type): void {
  newest = state;
  if (state.isInternetReachable === false) {
    void lookout.look();
  }
  if (state.isInternetReachable) {
    // Who was told of the loss hears of the return.
    renewals += told?.isInternetReachable && isRenewed ? 1 : 0;
    tell(state);
  } else if (!doubt && told?.isInternetReachable !== false && state.isInternetReachable === false) {
    if (!told) {
      tell({ ...state, isInternetReachable: null });
    }
    startDoubt();
  } else if (!doubt || (doubt.isOver && state.isInternetReachable === false)) {
    tell(state);
  }
}

let isListening = false;

export const connectivity: Connectivity = {
  configure({ getSite: getGivenSite, ...options }) {
    getSite = getGivenSite;
    NetInfo.configure(options);
    if (isListening) {
      // The toolkit has forgotten it.
      NetInfo.addEventListener(hear);
    }
  },
  async fetch() {
    if (told?.isConnected && told.isInternetReachable === false) {
      await lookout.look();
    }
    return told ?? toState(await NetInfo.fetch());
  },
  hasInternet: () => hasAnswer(NEUTRAL_GROUND),
  onChange(listener) {
    const stop = changes.subscribe(listener);
    if (!isListening) {
      isListening = true;
      NetInfo.addEventListener(hear);
    } else if (told) {
      listener(told);
    }
    return stop;
  },
  setWaiting(isWaiting) {
    if (isWaiting) {
      lookout.begin();
    } else if (told?.isInternetReachable) {
      lookout.end();
    }
  },
};
