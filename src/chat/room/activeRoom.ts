import { useNavigationState, useRoute } from "@react-navigation/native";
import { useReturn } from "src/api/fresh";
import { type ActiveRoom, isAdEditor, RoomMemberRole } from "src/chatsdk";
import { MainRoutes, useRouteParams } from "src/navigation";
import { useChatSDK } from "../client";
import { useActiveChatRoomContactInfo } from "../hooks";
import { OLDEST_AD } from "./constants";

/** Unlike the focus, this also holds under a sheet, such as the safety tips that open with the room. */
function useIsUppermostRoom(): boolean {
  const { key } = useRoute();
  return useNavigationState(
    ({ routes }) => routes.filter(({ name }) => name === MainRoutes.CHAT_ROOM).at(-1)?.key === key,
  );
}

/** Makes the route's room the active one, and answers it for as long as it is. */
export function useAutoSetActiveChatRoom() {
  const { adXID, contactXID } = useRouteParams(MainRoutes.CHAT_ROOM);
  return useChatSDK().useAutoSetActiveChatRoom({ adXID, contactXID, isFocused: useIsUppermostRoom() });
}

/**
 * Whether a link leads to a conversation in which its reader has no part: it was meant for another account. A first message
 * always reaches the ad's seller, whoever the link names.
 */
export function useIsRoomOfOthers(room?: ActiveRoom): boolean {
  const { create } = useRouteParams(MainRoutes.CHAT_ROOM);
  const sdk = useChatSDK();
  const userXID = sdk.useActiveUserXID();
  const { ad } = sdk.useRoomContactInfo({ adXID: room?.adXID });
  const isNew = room?.xid === null && ad !== undefined;
  return isNew && !create && (isAdEditor(ad, userXID) || !isAdEditor(ad, room.contactXID));
}

export function useActiveRoomDisabledInfo() {
  const sdk = useChatSDK();
  return sdk.useRoomDisabledInfo(sdk.useActiveRoom(), useActiveChatRoomContactInfo().ad?.state);
}

/** Looks the room's ad up again, unless that was done just now: its price and state may have changed since. */
export function useFreshAd(maxAge = OLDEST_AD): void {
  const { adXID } = useRouteParams(MainRoutes.CHAT_ROOM);
  const load = useChatSDK().useLoadAdsByXID();
  useReturn(() => void load({ adXIDs: [adXID], maxAge }));
}

export const useIsBuyer = (): boolean => useChatSDK().useActiveRoom()?.myRole === RoomMemberRole.BUYER;
