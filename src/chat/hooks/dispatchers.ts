import { useCallback, useMemo } from "react";
import { useDispatch } from "react-redux";
import type { Action } from "redux";
import type { TrackedEvent } from "src/tracking";
import * as actions from "../actions";
import { ChatRoomActions } from "../constants";

const createDispatcher =
  <Args extends unknown[]>(createAction: (...args: Args) => Action) =>
  () => {
    const dispatch = useDispatch();
    return useCallback((...args: Args) => void dispatch(createAction(...args)), [dispatch]);
  };

export const useSendTextMessage = createDispatcher(actions.sendTextMessage);
export const useShareLocation = createDispatcher(actions.sendLocationMessage);
export const useSendNegotiation = createDispatcher(actions.sendNegotiationMessage);
export const useDeleteRoom = createDispatcher(actions.deleteRoom);
export const useDeleteActiveRoom = createDispatcher(actions.deleteActiveRoom);
export const useBlockActiveRoomUser = createDispatcher(actions.blockActiveRoomContact);
export const useTrackNavigateToContactProfile = createDispatcher(actions.navigateToContactProfile);
export const useOpenChatLink = createDispatcher(actions.openChatLink);

const useChooseRoomOption = createDispatcher(actions.chooseRoomOption);

export function useBlockUser(contactXID: string, event?: TrackedEvent) {
  const dispatch = useDispatch();
  return useCallback(
    ({ shouldBlock }: { shouldBlock: boolean }) =>
      void dispatch(actions.blockUser(contactXID, shouldBlock, event)),
    [dispatch, contactXID, event],
  );
}

export function useChatRoomActions() {
  const choose = useChooseRoomOption();
  return useMemo(
    () => ({
      deleteRoom: () => choose(ChatRoomActions.DELETE_ROOM),
      reportUser: () => choose(ChatRoomActions.REPORT_USER),
      blockUser: (shouldBlock: boolean) => choose(ChatRoomActions.BLOCK_USER, shouldBlock),
      openSafetyTips: () => choose(ChatRoomActions.SHOW_TIPS),
      trackOptionsOpen: () => choose(ChatRoomActions.TRACK_OPEN_OPTIONS),
    }),
    [choose],
  );
}
