import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import type { ConnectionState, Connectivity } from "./types.ts";

export type * from "./types.ts";

const toState = ({ isConnected, isInternetReachable }: NetInfoState): ConnectionState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
});

const listeners = new Set<(state: NetInfoState) => void>();

export const connectivity: Connectivity = {
  configure(options) {
    NetInfo.configure(options);
    // The toolkit has forgotten them.
    listeners.forEach(NetInfo.addEventListener);
  },
  fetch: async () => toState(await NetInfo.fetch()),
  onChange(listener) {
    const tell = (state: NetInfoState) => listener(toState(state));
    listeners.add(tell);
    const stop = NetInfo.addEventListener(tell);
    return () => {
      listeners.delete(tell);
      stop();
    };
  },
};
