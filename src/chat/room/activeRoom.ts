import { useNavigationState, useRoute } from "@react-navigation/native";
import { RoomMemberRole } from "src/chatsdk";
import { MainRoutes, useRouteParams } from "src/navigation";
import { useChatSDK } from "../client";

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

export function useActiveRoomDisabledInfo() {
  const sdk = useChatSDK();
  return sdk.useRoomDisabledInfo(sdk.useActiveRoom());
}

export const useIsBuyer = (): boolean => useChatSDK().useActiveRoom()?.myRole === RoomMemberRole.BUYER;
