import type { NegotiationState } from "src/chatsdk/constants";
import type { TrackedEvent } from "src/tracking/types";
import { ChatActions, type ChatRoomActions } from "./constants";

export const sendTextMessage = (text: string) => ({ type: ChatActions.SEND_TEXT_MESSAGE, text });

export const sendLocationMessage = (coordinates: { latitude: number; longitude: number }) => ({
  type: ChatActions.SEND_LOCATION_MESSAGE,
  coordinates,
});

export const sendNegotiationMessage = (negotiationAction: NegotiationState, offer?: number) => ({
  type: ChatActions.SEND_NEGOTIATION_MESSAGE,
  negotiationAction,
  offer,
});

export const deleteRoom = ({ roomXID }: { roomXID: string }) => ({ type: ChatActions.DELETE_ROOM, roomXID });

export const deleteActiveRoom = () => ({ type: ChatActions.DELETE_ACTIVE_ROOM });

export const blockUser = (contactXID: string, shouldBlock: boolean, event?: TrackedEvent) => ({
  type: ChatActions.BLOCK_USER,
  contactXID,
  shouldBlock,
  event,
});

export const blockActiveRoomContact = ({ shouldBlock }: { shouldBlock: boolean }) => ({
  type: ChatActions.BLOCK_ACTIVE_ROOM_USER,
  shouldBlock,
});

export const chooseRoomOption = (action: ChatRoomActions, shouldBlock?: boolean) => ({
  type: ChatActions.CHAT_ROOM_ACTIONS,
  action,
  shouldBlock,
});

export const navigateToContactProfile = (contactXID: string, agencyExternalID?: string) => ({
  type: ChatActions.NAVIGATE_TO_SELLER_PROFILE,
  contactXID,
  agencyExternalID,
});

export const openChatLink = (link: string, senderXID: string) => ({
  type: ChatActions.NAVIGATE_TO_CHAT_LINK,
  link,
  senderXID,
});
