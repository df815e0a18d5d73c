import { hasPassed } from "src/core";
import {
  AdState,
  DEFAULT_PAGE_SIZE,
  MessageType,
  NexilPublicErrorCode,
  RoomDisabledReason,
  RoomMemberRole,
  SystemMessageType,
} from "./constants";
import type {
  ActiveRoom,
  BlockedContactModel,
  ByXID,
  CacheEntry,
  ChatAd,
  MessageContent,
  MessageModel,
  PageRequest,
  PresenceModel,
  ReceiptModel,
  ReceiptTimes,
  RoomAddress,
  RoomDTO,
  RoomModel,
  RoomPresence,
  RoomsQuery,
} from "./types";

/** Questions about stored records that reducers, effects and selectors share. */

const MESSAGE_TYPES: readonly string[] = Object.values(MessageType);

export const getMessageTypes = (content: MessageContent): MessageType[] =>
  Object.keys(content).filter((key): key is MessageType => MESSAGE_TYPES.includes(key));

/** Only such a message gets a placeholder, and stays in its room when it fails. */
export function isMessageRetryable(content: MessageContent): boolean {
  const [type] = getMessageTypes(content);
  return type !== undefined && type !== MessageType.PHONE_VIEW && type !== MessageType.SYSTEM;
}

export const getLastMessageByRoomXID = (messages: ByXID<readonly MessageModel[]>, roomXID?: string | null) =>
  roomXID ? messages[roomXID]?.at(-1) : undefined;

export const sortMessagesAscending = (messages: MessageModel[]) =>
  messages.sort((one, other) => one.createdAt - other.createdAt);

export const sortRoomsDescending = (rooms: RoomModel[]) =>
  rooms.sort((one, other) => other.lastActivityAt - one.lastActivityAt);

/** What a room's messages are kept under. */
export const getRoomKey = (room: ActiveRoom): string => (room.xid === null ? room.draftXID : room.xid);

/**
 * Any other member counts as the contact: an agency's ad is answered by its agent, whoever was addressed. A buyer has one
 * room about an ad, which a link may still name after an agent who has left it.
 */
export function isRoomAt(room: ActiveRoom | RoomDTO, { roomXID, adXID, contactXID }: RoomAddress): boolean {
  return roomXID
    ? room.xid === roomXID
    : room.adXID === adXID &&
        ((room.xid !== null && room.myRole === RoomMemberRole.BUYER) ||
          room.contactXID === contactXID ||
          room.otherMembers.some(({ userXID }) => userXID === contactXID));
}

export function fitsQuery(
  room: RoomModel | RoomDTO,
  unreadCount: number | undefined,
  query: RoomsQuery,
): boolean {
  return (
    !room.deletedAt &&
    (!query.isImportant || Boolean(room.userFields?.isImportant)) &&
    (!query.isUnread || Boolean(unreadCount)) &&
    (!query.adXID || room.adXID === query.adXID) &&
    (query.roles.length === 0 || query.roles.includes(room.myRole))
  );
}

/**
 * When the rooms of a page had their last messages, newest first. The answer also holds changed rooms from anywhere in the list;
 * they say nothing of how far the page reaches.
 */
export const findPageTimes = (
  { query, after = 0, before, pageSize = DEFAULT_PAGE_SIZE }: PageRequest & { query: RoomsQuery },
  rooms: readonly RoomDTO[],
): number[] =>
  rooms
    .filter((room) => fitsQuery(room, room.unreadCount, query))
    .map(({ lastMessage }) => lastMessage.createdAt)
    .filter((time) => time > after && (!before || time <= before))
    .sort((one, other) => other - one)
    .slice(0, pageSize);

const isGone = (entry: CacheEntry<unknown> | undefined): boolean =>
  entry?.error?.code === NexilPublicErrorCode.RESOURCE_NOT_FOUND;

/** "Not found" is an answer like any other. Only other errors say nothing about the record. */
export const hasLookupFailed = (entry: CacheEntry<unknown>): boolean =>
  entry.error !== undefined && !isGone(entry);

const isOlderThan = (maxAge: number, { cachedAt }: CacheEntry<unknown>) =>
  cachedAt !== undefined && hasPassed(maxAge, cachedAt);

export function getMissingCacheKeys(
  keys: readonly string[],
  entries: ByXID<CacheEntry<unknown>>,
  maxAge: number,
): string[] {
  return [...new Set(keys)].filter((key) => {
    const entry = entries[key];
    return !entry || (!entry.loading && (hasLookupFailed(entry) || isOlderThan(maxAge, entry)));
  });
}

export const isAdAgent = (ad: ChatAd | undefined, userXID?: string): boolean =>
  Array.isArray(ad?.agents) && ad.agents.some((agent) => agent?.user_external_id === userXID);

export const isAdEditor = (ad: ChatAd | undefined, userXID?: string): boolean =>
  ad?.userExternalID === userXID || isAdAgent(ad, userXID);

const createMarkingRule =
  (time: keyof ReceiptTimes) =>
  (
    receipt: ReceiptTimes | undefined,
    message: MessageModel | undefined,
    userXID: string | undefined,
  ): boolean =>
    Boolean(
      message && userXID && message.senderXID !== userXID && message.createdAt > (receipt?.[time] ?? 0),
    );

export const shouldMarkAsReceived = createMarkingRule("lastReceivedAt");
export const shouldMarkAsRead = createMarkingRule("lastReadAt");

const createReceiptRule =
  (time: keyof ReceiptTimes) =>
  (message: MessageModel, userXID: string | undefined, receipts: readonly ReceiptModel[]): boolean => {
    const reached = receipts.find((receipt) => receipt.userXID !== userXID)?.[time];
    return Boolean(userXID && reached && reached >= message.createdAt);
  };

export const isMessageReceived = createReceiptRule("lastReceivedAt");
export const isMessageRead = createReceiptRule("lastReadAt");

type BlockedUser = Partial<BlockedContactModel> & { userXID: string };

export const getBlockedUsersByRoom = (
  blocked: ByXID<BlockedContactModel>,
  room?: ActiveRoom,
): BlockedUser[] => (room?.otherMembers ?? []).map(({ userXID }) => ({ ...blocked[userXID], userXID }));

export function getRoomBlockingInfo(users: readonly BlockedUser[]) {
  const first = users.find((user) => user.isUserBlockedByMe || user.amIBlockedByUser);
  return {
    blockedByMe: Boolean(first?.isUserBlockedByMe),
    blockedByContact: Boolean(first?.amIBlockedByUser),
  };
}

/** Online when any other member is; else when the last of them was seen. */
export function getPresenceOfRoom(
  presence: ByXID<PresenceModel>,
  room?: ActiveRoom,
): RoomPresence | undefined {
  if (!room?.xid) {
    return undefined;
  }
  const members = room.otherMembers.flatMap(({ userXID }) => presence[userXID] ?? []);
  const isOnline = members.some((member) => member.isOnline);
  const lastSeenAt = isOnline ? 0 : Math.max(0, ...members.map((member) => member.lastSeenAt || 0));
  return { roomXID: room.xid, isOnline, ...(lastSeenAt > 0 && { lastSeenAt }) };
}

const REASONS_BY_AD_STATE: Readonly<Record<string, RoomDisabledReason>> = {
  [AdState.INACTIVE]: RoomDisabledReason.INACTIVE_AD,
  [AdState.LIMITED]: RoomDisabledReason.INACTIVE_AD,
  [AdState.SOLD]: RoomDisabledReason.SOLD_AD,
  [AdState.UNPUBLISHED]: RoomDisabledReason.DELETED_AD,
  [AdState.REJECTED]: RoomDisabledReason.REJECTED_AD,
  [AdState.SOFT_REJECTED]: RoomDisabledReason.SOFT_REJECTED_AD,
  [AdState.ARCHIVED]: RoomDisabledReason.ARCHIVED_AD,
};

export function getDisabledReason(
  lastMessage: MessageModel | undefined,
  blocking: BlockedContactModel | undefined,
  ad: CacheEntry<ChatAd> | undefined,
  adState: string | undefined = ad?.data?.state,
): RoomDisabledReason | undefined {
  if (lastMessage?.content.system?.type === SystemMessageType.SOLD) {
    return RoomDisabledReason.SOLD_AD;
  }
  if (blocking?.isUserBlockedByMe) {
    return RoomDisabledReason.BLOCKED_BY_CURRENT_USER;
  }
  if (blocking?.amIBlockedByUser) {
    return RoomDisabledReason.BLOCKED_BY_OTHER_USER;
  }
  return isGone(ad) ? RoomDisabledReason.DELETED_AD : REASONS_BY_AD_STATE[adState ?? AdState.ACTIVE];
}

/** Drafts keep their messages by ad, so a seller's draft may hold what was written to another buyer of that ad. */
export const isForAnotherContact = (
  { draftContactXID }: MessageModel & { draftContactXID?: string },
  room: ActiveRoom | undefined,
): boolean => room?.xid === null && draftContactXID !== undefined && draftContactXID !== room.contactXID;
