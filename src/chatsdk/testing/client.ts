import { combineReducers, legacy_createStore } from "redux";
import { NexilFSA, NexilFSAType } from "../actions";
import { type ClientConfig, NexilClientConfig } from "../config";
import * as effects from "../effects";
import { sendActiveRoomAttachments } from "../effects/attachments";
import type { NexilThunk } from "../effects/createThunk";
import { createNexilReducers } from "../reducer";
import * as selectors from "../selectors";
import type { TokenRecord } from "../types";

/**
 * The real client on a store of its own, which takes the next of the given tokens whenever it asks for a fresh one. A
 * process has one client: for a second one, load this module anew.
 */
export function createClient(
  origin: string,
  tokens: readonly TokenRecord[],
  config: Partial<ClientConfig> = {},
) {
  const store = legacy_createStore(combineReducers(createNexilReducers()));
  let tokenRequests = 0;
  const dispatch: typeof store.dispatch = (action) => {
    if (action.type === NexilFSAType.connectionRefreshFetch) {
      tokenRequests += 1;
      queueMicrotask(() => run(effects.refreshSession()));
    }
    return store.dispatch(action);
  };
  const run = <Result>(thunk: NexilThunk<Result>) => thunk(dispatch, store.getState);
  const state = () => store.getState().nexil;
  const until = (isReached: () => unknown) =>
    new Promise<void>((resolve) => {
      const look = () => isReached() && [stop(), resolve()];
      const stop = store.subscribe(look);
      look();
    });

  NexilClientConfig.initialize({
    realtimeServerURL: origin,
    tenant: "ridezuzad",
    getToken: async () => tokens[tokenRequests % tokens.length],
    ...config,
  });
  return {
    store,
    state,
    run,
    until,
    effects: { ...effects, sendActiveRoomAttachments },
    actions: NexilFSA,
    selectors,
    tokenRequests: () => tokenRequests,
    messagesOf: (roomXID?: string) =>
      selectors.buildSelectSortedMessagesByRoomXID()(store.getState(), { roomXID }),
    /** Does not wait for the keep-connected loop. */
    async connect(): Promise<void> {
      void run(effects.updateNexilConnection({ enabled: true }));
      if (state().connection.status === "down") {
        void run(effects.refreshSession());
      }
      await until(() => state().connection.status === "connected");
    },
    close: () => run(effects.updateNexilConnection({ enabled: false })),
  };
}

export type TestClient = ReturnType<typeof createClient>;
