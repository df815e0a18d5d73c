import { useCallback, useEffect, useMemo } from "react";
import { useSelector } from "src/core";
import { ConnectionStatus } from "../constants";
import { lastOf } from "../messageLog";
import { getDisabledReason, getRoomKey, isAdEditor } from "../rules";
import { selectNexil } from "../selectors/slice";
import type { ActiveRoom, CacheEntry, Calls, PresenceModel, RoomDisabledInfo } from "../types";
import {
  useAsyncAdsByXID,
  useAsyncContactsByXID,
  useLoadBlockedUser,
  useLoadBuyersForAd,
} from "./effectHooks";
import {
  useActiveRoom,
  useActiveUserXID,
  useConnectionStatus,
  usePresenceByUserXID,
  useBuyersForAd as useStoredBuyers,
  useUserBlockingInfo,
} from "./selectorHooks";

const NOBODY: readonly string[] = [];

/** A record that could not be brought up to date is still worth showing. */
const errorOf = (entry?: CacheEntry<unknown>) => (entry?.data ? undefined : entry?.error);

const useListOf = (xid?: string) => useMemo(() => (xid ? [xid] : []), [xid]);

/** A buyer sees the name that the ad gives, a seller the contact's own. */
export function useRoomContactInfo({ adXID, contactXID }: { adXID?: string; contactXID?: string }) {
  const [adEntry] = useAsyncAdsByXID(useListOf(adXID));
  const [contactEntry] = useAsyncContactsByXID(useListOf(contactXID));
  const userXID = useActiveUserXID();
  return useMemo(() => {
    const ad = adEntry?.data;
    const contact = contactEntry?.data;
    const nameInAd = isAdEditor(ad, userXID) ? undefined : ad?.contactInfo?.name;
    return {
      isLoading: Boolean(adEntry?.loading || contactEntry?.loading),
      error: errorOf(adEntry) ?? errorOf(contactEntry),
      ad,
      contact,
      contactName: nameInAd || contact?.name || "",
    };
  }, [adEntry, contactEntry, userXID]);
}

export function useActiveChatRoomContactInfo() {
  const room = useActiveRoom();
  return useRoomContactInfo({ adXID: room?.adXID, contactXID: room?.contactXID });
}

/** The ad's state may be known from a newer record than the chat's own. */
export function useRoomDisabledInfo(room?: ActiveRoom, adState?: string): RoomDisabledInfo {
  const reason = useSelector((state) => {
    const { connection, messages, blockedContacts, ads } = selectNexil(state);
    return room && connection.userXID
      ? getDisabledReason(
          lastOf(messages.messagesByRoom[getRoomKey(room)]),
          blockedContacts.byXID[room.contactXID],
          ads.byXID[room.adXID],
          adState,
        )
      : undefined;
  });
  return useMemo(() => ({ disabled: reason !== undefined, reason }), [reason]);
}

export function useIsUserBlockedByMe(contactXID?: string) {
  const isConnected = useConnectionStatus() === ConnectionStatus.CONNECTED;
  const load = useLoadBlockedUser();
  useEffect(() => {
    if (contactXID && isConnected) {
      void load({ contactXID });
    }
  }, [contactXID, isConnected, load]);
  const { isUserBlockedByMe = false, loading } = useUserBlockingInfo(contactXID);
  return { isBlocked: isUserBlockedByMe, isLoading: loading };
}

export function useBuyersForAd({ adXID, includeContacts }: Calls["load_buyers_for_ad"]["request"]) {
  const loadBuyers = useLoadBuyersForAd();
  const load = useCallback(
    () => void loadBuyers({ adXID, includeContacts }),
    [loadBuyers, adXID, includeContacts],
  );
  useEffect(load, [load]);
  const stored = useStoredBuyers();
  const buyers = stored?.adXID === adXID ? stored : undefined;
  const userXIDs = buyers?.userXIDs ?? NOBODY;
  const entries = useAsyncContactsByXID(includeContacts ? userXIDs : NOBODY);
  const contacts = useMemo(() => entries.flatMap(({ data }) => data ?? []), [entries]);
  return {
    userXIDs,
    isLoading: !buyers || buyers.isLoading || entries.some(({ loading }) => loading),
    error: buyers?.error,
    reload: load,
    contacts: includeContacts ? contacts : undefined,
  };
}

export const usePresenceByUser = (userXID: string): Partial<PresenceModel> =>
  usePresenceByUserXID(userXID) ?? { userXID };
