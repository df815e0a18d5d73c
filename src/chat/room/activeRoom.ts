import { useIsFocused } from "@react-navigation/native";
import { RoomMemberRole } from "src/chatsdk";
import { MainRoutes, useRouteParams } from "src/navigation";
import { useChatSDK } from "../client";

/** Makes the route's room the active one, and answers it for as long as it is. */
export function useAutoSetActiveChatRoom() {
  const { adXID, contactXID } = useRouteParams(MainRoutes.CHAT_ROOM);
  return useChatSDK().useAutoSetActiveChatRoom({ adXID, contactXID, isFocused: useIsFocused() });
}

export function useActiveRoomDisabledInfo() {
  const sdk = useChatSDK();
  return sdk.useRoomDisabledInfo(sdk.useActiveRoom());
}

export const useIsBuyer = (): boolean => useChatSDK().useActiveRoom()?.myRole === RoomMemberRole.BUYER;
