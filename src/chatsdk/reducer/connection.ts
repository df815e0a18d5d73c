import { ConnectionStatus, SubscriptionMode } from "../constants";
import type { ConnectionState } from "../types";
import { patch } from "../utils";
import { createReducer } from "./createReducer";

const initialState: ConnectionState = {
  enabled: false,
  status: ConnectionStatus.NOT_CONNECTED,
  mode: SubscriptionMode.HEADLESS,
};

export const connection = createReducer(initialState, {
  connectionUserChanged: ({ enabled, mode }) => ({ ...initialState, enabled, mode }),
  connectionUserLeft: ({ mode }) => ({ ...initialState, mode, hasUserLeft: true }),
  connectionToggled: (state, { enabled }) => patch(state, { enabled }),
  connectionStatusChanged: (state, { status }) => patch(state, { status }),
  subscriptionModeChange: (state, { mode }) => patch(state, { mode }),
  serverLoggedIn: (state, { userXID }) => patch(state, { userXID, inboxUnreadCount: undefined }),
  rpcSetSubscriptionModeRequest: (state, _call, ack) => patch(state, { modeAck: ack }),
  rpcSetSubscriptionModeSuccess: (state, { request }, ack) =>
    ack === state.modeAck ? patch(state, { mode: request.mode }) : state,
  rpcClearInboxUnreadCountSuccess: (state, { response }) =>
    patch(state, { inboxUnreadCount: response.count }),
  serverInboxUnreadCountUpdated: (state, { count }) => patch(state, { inboxUnreadCount: count }),
});
