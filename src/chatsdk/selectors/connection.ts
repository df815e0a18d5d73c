import { type RootState, selectNexil } from "./slice";

export const selectActiveUserXID = (state: RootState) => selectNexil(state).connection.userXID;
export const selectConnectionEnabled = (state: RootState) => selectNexil(state).connection.enabled;
export const selectConnectionStatus = (state: RootState) => selectNexil(state).connection.status;
export const selectSubscriptionMode = (state: RootState) => selectNexil(state).connection.mode;
export const selectInboxUnreadCount = (state: RootState) =>
  selectNexil(state).connection.inboxUnreadCount ?? 0;
export const selectHasInboxUnreadMessages = (state: RootState) => selectInboxUnreadCount(state) > 0;
