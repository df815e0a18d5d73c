import { selectEnableChatMaintenance } from "src/api";
import { ConnectionStatus } from "src/chatsdk/constants";
import type { RootState } from "src/core";
import { selectIsChatSuspended, selectUserProfile } from "src/session";
import { ChatStatus } from "./constants";

/** Unlike the client's own selectors, these may be asked before it is set up. */
export const selectNexilState = (state: RootState) => state.nexil;

export const selectNexilConnectionState = (state: RootState) => selectNexilState(state).connection;

export const selectIsNexilLoggedIn = (state: RootState) =>
  selectNexilConnectionState(state).status === ConnectionStatus.CONNECTED;

export function selectChatStatus(state: RootState): ChatStatus {
  if (selectEnableChatMaintenance(state)) {
    return ChatStatus.MAINTENANCE;
  }
  if (selectIsChatSuspended(state)) {
    return ChatStatus.BANNED;
  }
  if (!selectUserProfile(state)) {
    return ChatStatus.UNAUTHENTICATED;
  }
  return selectIsNexilLoggedIn(state) ? ChatStatus.ACTIVE : ChatStatus.LOADING;
}

/** The count outlives a logout in the store, so it means something only while the chat is active. */
export const selectHasUnreadChats = (state: RootState) =>
  selectChatStatus(state) === ChatStatus.ACTIVE &&
  Boolean(selectNexilConnectionState(state).inboxUnreadCount);
