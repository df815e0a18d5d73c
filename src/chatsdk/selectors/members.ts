import { createSelector } from "reselect";
import { getBlockedUsersByRoom, getPresenceOfRoom } from "../rules";
import type { ActiveRoom, BlockedContactModel, ReceiptTimes } from "../types";
import { selectActiveUserXID } from "./connection";
import { buildSelectLastMessageByRoomXID } from "./messages";
import { selectActiveRoom, selectRoomByXID } from "./rooms";
import { lookUp, type RoomProps, type RootState, selectNexil } from "./slice";

interface UserProps {
  userXID?: string;
}

const NOT_BLOCKED: BlockedContactModel = {
  isUserBlockedByMe: false,
  amIBlockedByUser: false,
  loading: false,
};
const NO_RECEIPT: ReceiptTimes = { lastReadAt: 0, lastReceivedAt: 0 };

export const selectUserXIDProp = (_state: RootState, { userXID }: UserProps) => userXID;

export const selectBlockedContacts = (state: RootState) => selectNexil(state).blockedContacts.byXID;

const selectBlocking = (state: RootState, { userXID }: UserProps) =>
  lookUp(selectBlockedContacts(state), userXID) ?? NOT_BLOCKED;

export const buildSelectBlockedUsersByRoom = () =>
  createSelector([selectBlockedContacts, selectRoomByXID], getBlockedUsersByRoom);

export const buildSelectUserBlocking = () => selectBlocking;

export const buildSelectIsUserBlockedByMe = () => (state: RootState, props: UserProps) =>
  selectBlocking(state, props).isUserBlockedByMe ?? false;

export const buildSelectBlockedContactLoading = () => (state: RootState, props: UserProps) =>
  selectBlocking(state, props).loading;

export const selectAllUsersPresenceMap = (state: RootState) => selectNexil(state).presence.byUserXID;

export const selectActiveRoomPresence = createSelector(
  [selectAllUsersPresenceMap, selectActiveRoom],
  getPresenceOfRoom,
);

export const buildSelectPresenceByRoom = () =>
  createSelector(
    [selectAllUsersPresenceMap, (_state: RootState, props: { room?: ActiveRoom }) => props.room],
    getPresenceOfRoom,
  );

export const buildSelectPresenceByUserXID =
  () =>
  (state: RootState, { userXID }: UserProps) =>
    lookUp(selectAllUsersPresenceMap(state), userXID);

export const selectReceipts = (state: RootState) => selectNexil(state).receipts.receiptsByXID;

const selectContactReceipt = (state: RootState, room?: ActiveRoom): ReceiptTimes =>
  (room && lookUp(selectReceipts(state), room.xid)?.[room.contactXID]) ?? NO_RECEIPT;

export const buildSelectRoomContactReceipt = () => (state: RootState, props: RoomProps) =>
  selectContactReceipt(state, selectRoomByXID(state, props));

export const selectActiveRoomContactReceipt = (state: RootState) =>
  selectContactReceipt(state, selectActiveRoom(state));

export const buildSelectRoomReadIndicators = () =>
  createSelector(
    [buildSelectRoomContactReceipt(), buildSelectLastMessageByRoomXID(), selectActiveUserXID],
    ({ lastReceivedAt, lastReadAt }, message, userXID) => {
      const isLastMessageAuthor = message !== undefined && message.senderXID === userXID;
      return {
        isLastMessageAuthor,
        isLastMessageReceived: isLastMessageAuthor && message.createdAt <= lastReceivedAt,
        isLastMessageRead: isLastMessageAuthor && message.createdAt <= lastReadAt,
      };
    },
  );
