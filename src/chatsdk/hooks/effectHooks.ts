import { useEffect } from "react";
import { useAskAgain } from "src/core";
import * as effects from "../effects";
import { hasLookupFailed } from "../rules";
import type { CacheEntry } from "../types";
import { createThunkHook } from "./createThunkHook";
import { useAdsByXID, useContactsByXID } from "./selectorHooks";

export const useLoadAdsByXID = createThunkHook(effects.loadAdsByXID);
export const useLoadBlockedUser = createThunkHook(effects.loadBlockedUser);
export const useBlockUser = createThunkHook(effects.blockUser);
export const useUpdateNexilConnection = createThunkHook(effects.updateNexilConnection);
export const useRefreshSession = createThunkHook(effects.refreshSession);
export const useSetSubscriptionMode = createThunkHook(effects.setSubscriptionMode);
export const useClearInboxUnreadCount = createThunkHook(effects.clearInboxUnreadCount);
export const useLoadContactsByXID = createThunkHook(effects.loadContactsByXID);
export const useLoadBuyersForAd = createThunkHook(effects.loadBuyersForAd);
export const useLoadRecentMessages = createThunkHook(effects.loadRecentMessages);
export const useLoadMoreMessages = createThunkHook(effects.loadMoreMessages);
export const useSendMessage = createThunkHook(effects.sendMessage);
export const useActiveRoomSendMessage = createThunkHook(effects.sendActiveRoomMessage);
export const useActiveRoomSendTextMessage = createThunkHook(effects.sendActiveRoomTextMessage);
export const useSendPhoneViewMessage = createThunkHook(effects.sendPhoneViewMessage);
export const useActiveRoomSendLocationMessage = createThunkHook(effects.sendActiveRoomLocationMessage);
export const useGetNegotiationActions = createThunkHook(effects.getNegotiationActions);
export const useDeleteUndeliveredMessage = createThunkHook(effects.deleteUndeliveredMessage);
export const useRetrySendUndeliveredMessage = createThunkHook(effects.retrySendUndeliveredMessage);
export const useUnsendMessage = createThunkHook(effects.unsendMessage);
export const useLoadMoreRooms = createThunkHook(effects.loadMoreRooms);
export const useActiveRoomChange = createThunkHook(effects.activeRoomChange);
export const useUpdateUserFields = createThunkHook(effects.updateUserFields);
export const useMarkAsImportant = createThunkHook(effects.markAsImportant);
export const useDeleteRoom = createThunkHook(effects.deleteRoom);
export const useLoadRoom = createThunkHook(effects.loadRoom);
export const useMarkAsReceived = createThunkHook(effects.markAsReceived);
export const useMarkAsRead = createThunkHook(effects.markAsRead);

const useRetryFailedLookups = createThunkHook(effects.retryFailedLookups);

function useWithRetries<Entry extends CacheEntry<unknown>>(entries: readonly Entry[]) {
  useAskAgain(entries.some(hasLookupFailed), useRetryFailedLookups());
  return entries;
}

/** Loads what the cache lacks. The list should keep its identity between draws. */
export function useAsyncAdsByXID(adXIDs: readonly string[]) {
  const load = useLoadAdsByXID();
  useEffect(() => void load({ adXIDs }), [load, adXIDs]);
  return useWithRetries(useAdsByXID(adXIDs));
}

/** Loads what the cache lacks. The list should keep its identity between draws. */
export function useAsyncContactsByXID(userXIDs: readonly string[]) {
  const load = useLoadContactsByXID();
  useEffect(() => void load({ userXIDs }), [load, userXIDs]);
  return useWithRetries(useContactsByXID(userXIDs));
}
