/*
 * Shapes the archive's records into the objects that clients receive, and works out what depends
 * on who is looking. Unread counts, blocking and presence are computed at the moment of asking
 * from the archive and the open sockets, so no stored copy has to be kept in step. A room's state
 * comes from the same search for an obstacle that other code can call for a buyer, a seller and an
 * ad.
 */
import type { BlockedContactDTO, MessageDTO, PresenceDTO, ReceiptDTO, RoomDTO } from "src/chatsdk/types";
import type { Ad, Store } from "../store/index.ts";
import { holderOf, memberOf } from "./archive.ts";
import type { Member, Message, Room } from "./records.ts";
import type { ChatService } from "./service.ts";

const OPEN_AD_STATES: readonly Ad["state"][] = ["active", "pending", "expired"];

/**
 * A user whom the store does not know counts as confirmed, and so as not suspended.
 */
export const isSuspended = ({ users }: Store, userXID: string) =>
  (users.get(userXID)?.state ?? "confirmed") !== "confirmed";

export const messageDocument = ({ id, roomXID: _room, ...message }: Message): MessageDTO => ({
  xid: id,
  ...message,
});

export const receiptDocument = ({ userXID, lastReceivedAt, lastReadAt }: Member): ReceiptDTO => ({
  userXID,
  lastReceivedAt,
  lastReadAt,
});

export const blockingDocument = (
  { archive }: ChatService,
  me: string,
  userXID: string,
): BlockedContactDTO => ({
  userXID,
  isUserBlockedByMe: archive.chatter(me).blocked.includes(userXID),
  amIBlockedByUser: archive.chatter(userXID).blocked.includes(me),
});

/** Somebody as one of their contacts sees them: whom they have blocked never learns when they are there. */
export function presenceDocument(
  { archive, lines }: ChatService,
  userXID: string,
  viewer: string,
): PresenceDTO {
  const { blocked, lastSeenAt } = archive.chatter(userXID);
  return blocked.includes(viewer)
    ? { userXID, isOnline: false, lastSeenAt: 0 }
    : { userXID, isOnline: lines.of(userXID).length > 0, lastSeenAt };
}

export const peopleIn = (room: Room) => room.members.map(({ userXID }) => userXID);

/**
 * Two people may share several rooms, so the set keeps each contact from being told the same thing
 * more than once.
 */
export const contactsOf = ({ archive }: ChatService, me: string) =>
  [...new Set(archive.roomsOf(me).flatMap(peopleIn))].filter((userXID) => userXID !== me);

/** Why a buyer and a seller cannot write to each other about an ad. */
export function findObstacle(
  chat: ChatService,
  adXID: string,
  buyer: string,
  seller: string,
): string | undefined {
  // The first reason found is the one answered: a block in either direction, then the ad, then a
  // suspension. An ad that the store does not have counts as deleted, and so as closed.
  const { isUserBlockedByMe, amIBlockedByUser } = blockingDocument(chat, buyer, seller);
  if (isUserBlockedByMe || amIBlockedByUser) {
    return "One of the two has blocked the other";
  }
  if (!OPEN_AD_STATES.includes(chat.store.ads.get(adXID)?.state ?? "deleted")) {
    return "The ad is closed";
  }
  return isSuspended(chat.store, buyer) || isSuspended(chat.store, seller)
    ? "A member is suspended"
    : undefined;
}

export function countUnread({ archive }: ChatService, room: Room, me: string, since = 0): number {
  const { role, lastReadAt, deletedAt } = memberOf(room, me);
  // The latest of the three times decides: read up to 50, deleted at 80 and cleared at 60 counts
  // what came after 80. An owner has nothing unread, and one's own messages are left out below.
  const unread = role === "owner" ? [] : archive.messagesAfter(room, Math.max(lastReadAt, deletedAt, since));
  return unread.filter(({ senderXID }) => senderXID !== me).length;
}

export function countInbox(chat: ChatService, me: string): number {
  // Clearing the inbox lowers only this total. roomDocument counts without that time, so a room
  // can show 3 unread while the inbox says 0.
  const { clearedAt } = chat.archive.chatter(me);
  return chat.archive.roomsOf(me).reduce((sum, room) => sum + countUnread(chat, room, me, clearedAt), 0);
}

export const tellInboxCount = (chat: ChatService, userXID: string) =>
  chat.lines.tell([userXID], "inbox_unread_count_updated", { count: countInbox(chat, userXID) });

/** A room as one of its members sees it. */
export function roomDocument(chat: ChatService, room: Room, me: string): RoomDTO {
  const member = memberOf(room, me);
  // This compares objects and not IDs, so memberOf has to return the very entry of room.members; a
  // copy would leave the viewer among the others.
  const others = room.members.filter((other) => other !== member);
  const [buyer, seller] = [holderOf(room, "buyer"), holderOf(room, "seller")];
  // Whoever is not the buyer, an owner included, gets the buyer as contact. updatedAt takes the
  // later of the room's and the member's own time, so a change to either shows.
  return {
    xid: room.id,
    adXID: room.adXID,
    contactXID: member.role === "buyer" ? seller : buyer,
    myRole: member.role,
    otherMembers: others.map(({ userXID, role }) => ({ userXID, role })),
    state: findObstacle(chat, room.adXID, buyer, seller) ? "disabled" : "active",
    roomFields: { negotiation: room.negotiation },
    userFields: member.userFields,
    lastMessage: messageDocument(chat.archive.lastMessageOf(room)),
    updatedAt: Math.max(room.updatedAt, member.updatedAt),
    unreadCount: countUnread(chat, room, me),
    receipts: room.members.map(receiptDocument),
    blockedContacts: others.map(({ userXID }) => blockingDocument(chat, me, userXID)),
    deletedAt: chat.archive.isDeletedBy(room, me) ? member.deletedAt : undefined,
  };
}
