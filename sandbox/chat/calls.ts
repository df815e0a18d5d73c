import type { Calls } from "src/chatsdk/types";
import { personDocument } from "../backend/documents/users.ts";
import { isRecord } from "../isRecord.ts";
import { holderOf, memberOf } from "./archive.ts";
import { changeMessage } from "./delivery.ts";
import {
  blockingDocument,
  contactsOf,
  countUnread,
  messageDocument,
  peopleIn,
  presenceDocument,
  receiptDocument,
  roomDocument,
  tellInboxCount,
} from "./documents.ts";
import type { Line } from "./lines.ts";
import type { Room } from "./records.ts";
import {
  check,
  type Fields,
  found,
  optional,
  readChoice,
  readFields,
  readFlag,
  readRecords,
  readText,
  readTexts,
  readWhole,
} from "./refusal.ts";
import { sellersOf } from "./sellers.ts";
import { sendMessage } from "./sendMessage.ts";
import type { Caller, ChatService } from "./service.ts";

const DEFAULT_PAGE_SIZE = 15;
const LARGEST_PAGE_SIZE = 50;

export const MODES = ["full", "headless"] as const;

/** The newest items above `after`, up to and including `before`. */
function cutPage<Item>(items: readonly Item[], timeOf: (item: Item) => number, request: Fields) {
  const after = optional(readWhole, request, "after") ?? 0;
  const before = optional(readWhole, request, "before") || Number.POSITIVE_INFINITY;
  const size = optional(readWhole, request, "pageSize") ?? DEFAULT_PAGE_SIZE;
  check(size > 0, "pageSize must be positive");
  const within = items
    .filter((item) => timeOf(item) > after && timeOf(item) <= before)
    .sort((one, other) => timeOf(other) - timeOf(one));
  const page = within.slice(0, Math.min(size, LARGEST_PAGE_SIZE));
  return { page, hasMorePages: within.length > page.length };
}

const ownRoom = ({ archive }: ChatService, userXID: string, xid: string) =>
  found(
    archive.roomsOf(userXID).find(({ id }) => id === xid),
    "The room",
  );

const visibleRooms = ({ archive }: ChatService, userXID: string) =>
  archive.roomsOf(userXID).filter((room) => !archive.isDeletedBy(room, userXID));

const newestFirst = ({ archive }: ChatService, rooms: readonly Room[]) =>
  [...rooms].sort(
    (one, other) => archive.lastMessageOf(other).createdAt - archive.lastMessageOf(one).createdAt,
  );

function readRoomTest(chat: ChatService, userXID: string, query: Fields): (room: Room) => boolean {
  const roles = readTexts(query, "roles").map((role) =>
    readChoice({ role }, "role", ["buyer", "seller", "owner"]),
  );
  const isImportant = optional(readFlag, query, "isImportant");
  const isUnread = optional(readFlag, query, "isUnread");
  const adXID = optional(readText, query, "adXID");
  return (room) => {
    const { role, userFields } = memberOf(room, userXID);
    return (
      (roles.length === 0 || roles.includes(role)) &&
      (!isImportant || userFields.isImportant === true) &&
      (!isUnread || countUnread(chat, room, userXID) > 0) &&
      (!adXID || room.adXID === adXID)
    );
  };
}

function findUpdates({ archive }: ChatService, userXID: string, wish: Fields): Room[] {
  const xids = new Set(readTexts(wish, "xids"));
  const after = readWhole(wish, "after");
  return archive
    .roomsOf(userXID)
    .filter(
      (room) => xids.has(room.id) && Math.max(room.updatedAt, memberOf(room, userXID).updatedAt) > after,
    );
}

export function tellPresence(chat: ChatService, line: Line | undefined, userXIDs: readonly string[]): void {
  if (line) {
    const presences = userXIDs.map((userXID) => presenceDocument(chat, userXID, line.userXID));
    chat.lines.send(line, "presence_updated", presences);
  }
}

function raiseReceipt(chat: ChatService, { userXID, line }: Caller, room: Room, readAt = 0, receivedAt = 0) {
  const member = memberOf(room, userXID);
  // Nobody has read what is not written yet.
  const cap = (time: number) => Math.min(time, chat.archive.lastMessageOf(room).createdAt);
  const lastReadAt = Math.max(member.lastReadAt, cap(readAt));
  const lastReceivedAt = Math.max(member.lastReceivedAt, cap(receivedAt), lastReadAt);
  const hasRead = lastReadAt > member.lastReadAt;
  const receipt = { ...receiptDocument({ ...member, lastReadAt, lastReceivedAt }), roomXID: room.id };
  if (hasRead || lastReceivedAt > member.lastReceivedAt) {
    chat.archive.changeMember(room, userXID, { lastReadAt, lastReceivedAt });
    chat.lines.tell(peopleIn(room), "new_receipt", [receipt], line);
  }
  if (hasRead) {
    tellInboxCount(chat, userXID);
  }
  return receipt;
}

type Handlers = {
  [Name in Exclude<keyof Calls, "refresh_session">]: (
    chat: ChatService,
    caller: Caller,
    request: Fields,
  ) => Calls[Name]["response"];
};

const HANDLERS: Handlers = {
  send_message: sendMessage,

  set_subscription_mode(chat, { userXID, line, afterReply }, request) {
    check(line, "Only a socket has a mode");
    line.mode = readChoice(request, "mode", MODES);
    afterReply(() => tellPresence(chat, line, contactsOf(chat, userXID)));
    return {};
  },

  clear_inbox_unread_count(chat, { userXID }) {
    chat.archive.changeChatter(userXID, { clearedAt: chat.archive.tick() });
    tellInboxCount(chat, userXID);
    return { count: 0 };
  },

  load_recent_rooms(chat, { userXID }, request) {
    const fitting = visibleRooms(chat, userXID).filter(
      readRoomTest(chat, userXID, readFields(request, "query")),
    );
    const { page, hasMorePages } = cutPage(
      fitting,
      (room) => chat.archive.lastMessageOf(room).createdAt,
      request,
    );
    const wish = optional(readFields, request, "includeUpdates");
    const rooms = new Set([...page, ...(wish ? findUpdates(chat, userXID, wish) : [])]);
    return { rooms: [...rooms].map((room) => roomDocument(chat, room, userXID)), hasMorePages };
  },

  load_recent_messages(chat, { userXID }, request) {
    const room = ownRoom(chat, userXID, readText(request, "roomXID"));
    const messages = chat.archive.messagesAfter(room, memberOf(room, userXID).deletedAt);
    const { page, hasMorePages } = cutPage(messages, ({ updatedAt }) => updatedAt, request);
    return { messages: page.map(messageDocument), hasMorePages };
  },

  load_room(chat, { userXID, line, afterReply }, request) {
    const roomXID = optional(readText, request, "roomXID");
    const adXID = optional(readText, request, "adXID");
    const contactXID = roomXID ? undefined : readText(request, "contactXID");
    // A room that the caller has deleted counts as none.
    const rooms = visibleRooms(chat, userXID);
    // Whoever sells an ad now, its buyer has one room about it.
    const isBuyersOwn = (room: Room) => adXID !== undefined && memberOf(room, userXID).role === "buyer";
    const fits = (room: Room) =>
      (!adXID || room.adXID === adXID) &&
      (isBuyersOwn(room) || peopleIn(room).some((person) => person === contactXID && person !== userXID));
    const room = roomXID
      ? found(
          rooms.find(({ id }) => id === roomXID),
          "The room",
        )
      : newestFirst(chat, rooms.filter(fits))[0];
    const document = room && roomDocument(chat, room, userXID);
    const contact = document?.contactXID ?? contactXID;
    afterReply(() => tellPresence(chat, line, contact ? [contact] : []));
    return { room: document };
  },

  send_receipts(chat, caller, request) {
    const asked = readRecords(request, "receipts").map((receipt) => {
      const [readAt, receivedAt] = [
        optional(readWhole, receipt, "lastReadAt"),
        optional(readWhole, receipt, "lastReceivedAt"),
      ];
      check(readAt || receivedAt, "A receipt needs a time");
      return { room: ownRoom(chat, caller.userXID, readText(receipt, "roomXID")), readAt, receivedAt };
    });
    return {
      receipts: asked.map(({ room, readAt, receivedAt }) =>
        raiseReceipt(chat, caller, room, readAt, receivedAt),
      ),
    };
  },

  update_user_fields(chat, { userXID, line }, request) {
    const room = ownRoom(chat, userXID, readText(request, "roomXID"));
    const userFields = { isImportant: optional(readFlag, readFields(request, "userFields"), "isImportant") };
    chat.archive.changeMember(room, userXID, { userFields, updatedAt: chat.archive.tick() });
    chat.lines.tell([userXID], "room_updated", [{ xid: room.id, userFields }], line);
    return {};
  },

  update_message_fields(chat, { userXID, line }, request) {
    check(readFlag(readFields(request, "messageFields"), "isUnsent"), "A message can only be withdrawn");
    const message = found(chat.archive.messages.get(readText(request, "messageXID")), "The message");
    const room = ownRoom(chat, userXID, message.roomXID);
    check(message.senderXID === userXID, "Only its author may withdraw a message");
    if (message.messageFields?.isUnsent) {
      return {};
    }
    const messageFields = { isUnsent: true };
    return {
      messageXID: message.id,
      messageFields,
      updatedAt: changeMessage(chat, room, message, { messageFields }, line),
    };
  },

  delete_room(chat, { userXID, line }, request) {
    const room = ownRoom(chat, userXID, readText(request, "roomXID"));
    const now = chat.archive.tick();
    chat.archive.changeMember(room, userXID, { deletedAt: now, updatedAt: now, userFields: {} });
    chat.lines.tell([userXID], "room_deleted", [{ xid: room.id }], line);
    tellInboxCount(chat, userXID);
    return {};
  },

  block_user(chat, { userXID, line }, request) {
    const contactXID = readText(request, "contactXID");
    check(contactXID !== userXID, "Nobody blocks themselves");
    const others = chat.archive.chatter(userXID).blocked.filter((blocked) => blocked !== contactXID);
    chat.archive.changeChatter(userXID, {
      blocked: readFlag(request, "shouldBlock") ? [...others, contactXID] : others,
    });
    const blockedContacts = [blockingDocument(chat, userXID, contactXID)];
    chat.lines.tell([userXID], "blocked_contact_updated", blockedContacts, line);
    chat.lines.tell([contactXID], "blocked_contact_updated", [blockingDocument(chat, contactXID, userXID)]);
    chat.lines.tell([contactXID], "presence_updated", [presenceDocument(chat, userXID, contactXID)]);
    return { blockedContacts };
  },

  load_blocked_user: (chat, { userXID }, request) => ({
    blockedUser: blockingDocument(chat, userXID, readText(request, "contactXID")),
  }),

  load_buyers_for_ad(chat, { userXID }, request) {
    const { store, archive } = chat;
    const ad = found(store.ads.get(readText(request, "adXID")), "The ad");
    check(sellersOf(store, ad).includes(userXID), "Only who sells an ad may ask for its buyers");
    const rooms = newestFirst(
      chat,
      archive.rooms.filter(({ adXID }) => adXID === ad.externalID),
    );
    const userXIDs = [...new Set(rooms.map((room) => holderOf(room, "buyer")))];
    const contacts = userXIDs.flatMap((buyer) => store.users.get(buyer) ?? []).map(personDocument);
    return { userXIDs, contacts: optional(readFlag, request, "includeContacts") ? contacts : undefined };
  },
};

const isCall = (name: string): name is keyof Handlers => Object.hasOwn(HANDLERS, name);

/** Carries a call out and answers its reply; throws a `Refusal`. */
export function answerCall(chat: ChatService, caller: Caller, name: string, request: unknown): object {
  check(isCall(name), `There is no call ${name}`);
  check(isRecord(request), "A request must be an object");
  return HANDLERS[name](chat, caller, request);
}
