import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import type { ConnectionState, Connectivity } from "./types.ts";

export type * from "./types.ts";

const toState = ({ isConnected, isInternetReachable }: NetInfoState): ConnectionState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
});

export const connectivity: Connectivity = {
  configure: (options) => NetInfo.configure(options),
  fetch: async () => toState(await NetInfo.fetch()),
  onChange: (listener) => NetInfo.addEventListener((state) => listener(toState(state))),
};
