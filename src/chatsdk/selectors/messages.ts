import { createSelector, weakMapMemoize } from "reselect";
import { listOf } from "../messageLog";
import { DEFAULT_METADATA } from "../pagination";
import { getLastMessageByRoomXID, sortMessagesAscending } from "../rules";
import type { ByXID, MessageModel, MessagesState } from "../types";
import { lookUp, type RoomProps, type RootState, selectNexil } from "./slice";

const NO_MESSAGES: readonly MessageModel[] = [];

/** Kept only as long as the lists that it was made of: a selector of the library would hold the last person's chat. */
const joinMessages = weakMapMemoize(
  (
    confirmed: MessagesState["messagesByRoom"],
    unconfirmed: MessagesState["unconfirmed"],
  ): ByXID<readonly MessageModel[]> => {
    const all = Object.fromEntries(Object.entries(confirmed).map(([key, log]) => [key, listOf(log)]));
    for (const key of new Set(unconfirmed.map(({ roomXID }) => roomXID))) {
      all[key] = sortMessagesAscending([
        ...listOf(confirmed[key]),
        ...unconfirmed.filter(({ roomXID }) => roomXID === key),
      ]);
    }
    return all;
  },
);

/** Each room's messages, oldest first, with its placeholders and undelivered ones. */
export function selectAllMessagesByRoomMap(state: RootState): ByXID<readonly MessageModel[]> {
  const { messagesByRoom, unconfirmed } = selectNexil(state).messages;
  return joinMessages(messagesByRoom, unconfirmed);
}

export const selectMessagesPagination = (state: RootState) => selectNexil(state).messages.pagination;

export const selectActiveRoomXID = (state: RootState) => selectNexil(state).rooms.activeRoomXID;

const selectPagination = (state: RootState, { roomXID }: RoomProps) =>
  lookUp(selectMessagesPagination(state), roomXID) ?? DEFAULT_METADATA;

const selectMessages = (state: RootState, { roomXID }: RoomProps) =>
  lookUp(selectAllMessagesByRoomMap(state), roomXID);

export const buildSelectPaginationByRoomXID = () => selectPagination;

export const buildSelectMessagesByRoomXID = () => selectMessages;

export const buildSelectLastMessageByRoomXID =
  () =>
  (state: RootState, { roomXID }: RoomProps) =>
    getLastMessageByRoomXID(selectAllMessagesByRoomMap(state), roomXID);

/** Messages are kept in their order. */
export const buildSelectSortedMessagesByRoomXID = () => (state: RootState, props: RoomProps) =>
  selectMessages(state, props) ?? NO_MESSAGES;

const selectSortedMessages = buildSelectSortedMessagesByRoomXID();

export const selectActiveRoomMessages = (state: RootState) =>
  selectSortedMessages(state, { roomXID: selectActiveRoomXID(state) });

export const selectActiveRoomImages = createSelector([selectActiveRoomMessages], (messages) =>
  messages.filter(({ content }) => content.images?.length),
);
