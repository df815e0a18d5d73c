import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { createSignal } from "../signal";
import type { ConnectionState, Connectivity } from "./types.ts";

export type * from "./types.ts";

/** Milliseconds. A call may suspend mobile data, and the first request after a rest often fails although the phone is online. */
const PATIENCE = 3000;

const changes = createSignal<ConnectionState>();
let newest: NetInfoState | null = null;
let told: ConnectionState | null = null;
let renewals = 0;
/** Set while a connection that was there seems lost, and nobody has been told yet. */
let doubt: { timer: ReturnType<typeof setTimeout>; isOver: boolean } | null = null;

const toState = ({ isConnected, isInternetReachable }: NetInfoState): ConnectionState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
  renewals,
});

function tell(state: NetInfoState): void {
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
  void NetInfo.refresh();
}

function hear(state: NetInfoState): void {
  const isRenewed = doubt || newest?.type !== state.type;
  newest = state;
  if (state.isInternetReachable) {
    // Who was told of the loss hears of the return.
    renewals += told?.isInternetReachable && isRenewed ? 1 : 0;
    tell(state);
  } else if (!doubt && told?.isInternetReachable && state.isInternetReachable === false) {
    startDoubt();
  } else if (!doubt || (doubt.isOver && state.isInternetReachable === false)) {
    tell(state);
  }
}

let isListening = false;

export const connectivity: Connectivity = {
  configure(options) {
    NetInfo.configure(options);
    if (isListening) {
      // The toolkit has forgotten it.
      NetInfo.addEventListener(hear);
    }
  },
  async fetch() {
    const state = await NetInfo.fetch();
    return doubt && told ? told : toState(state);
  },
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
};
