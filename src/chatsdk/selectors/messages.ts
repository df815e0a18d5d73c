import { createSelector } from "reselect";
import { listOf } from "../messageLog";
import { cutAtNewestGap, DEFAULT_METADATA, PaginationUtils } from "../pagination";
import { getLastMessageByRoomXID, sortMessagesAscending } from "../rules";
import type { ByXID, MessageModel } from "../types";
import { lookUp, type RoomProps, type RootState, selectNexil } from "./slice";

const NO_MESSAGES: readonly MessageModel[] = [];

/** Each room's messages, oldest first, with its placeholders and undelivered ones. */
export const selectAllMessagesByRoomMap = createSelector(
  [
    (state: RootState) => selectNexil(state).messages.messagesByRoom,
    (state: RootState) => selectNexil(state).messages.unconfirmed,
  ],
  (confirmed, unconfirmed): ByXID<readonly MessageModel[]> => {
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

export const buildSelectMessagesByRoomTillFirstGap = () =>
  createSelector(
    [
      selectMessages,
      (state: RootState, props: RoomProps) => PaginationUtils.getNewestGap(selectPagination(state, props)),
    ],
    (messages, gap) => cutAtNewestGap(messages ?? NO_MESSAGES, gap, ({ updatedAt }) => updatedAt),
  );

/** Messages are kept in their order. */
export const buildSelectSortedMessagesByRoomXID = buildSelectMessagesByRoomTillFirstGap;

const selectSortedMessages = buildSelectSortedMessagesByRoomXID();

export const selectActiveRoomMessages = (state: RootState) =>
  selectSortedMessages(state, { roomXID: selectActiveRoomXID(state) });

export const selectActiveRoomImages = createSelector([selectActiveRoomMessages], (messages) =>
  messages.filter(({ content }) => content.images?.length),
);
