/*
 * Spreads new and changed messages to the people of a room, and turns changes in the marketplace
 * into notices. A message must be in the archive before it is delivered, since the unread counts
 * sent along with it are taken from there. Sockets are told first, then each recipient gets a new
 * inbox count and, where no full socket is open, a push. The watchers on ads and users add system
 * messages and send them down the same path.
 */
import type { MessageContent } from "src/chatsdk/types";
import type { Text } from "../store/index.ts";
import { holderOf } from "./archive.ts";
import { isSuspended, messageDocument, peopleIn, tellInboxCount } from "./documents.ts";
import type { Line } from "./lines.ts";
import { type Message, type Room, SYSTEM } from "./records.ts";
import { sellersOf } from "./sellers.ts";
import type { ChatService } from "./service.ts";

const LONGEST_PREVIEW = 100;
const NEW_MESSAGE: Text = { en: "New message", ar: "رسالة جديدة" };

const PREVIEWS: Partial<Record<string, Text>> = {
  images: { en: "Sent a photo", ar: "أرسل صورة" },
  files: { en: "Sent a document", ar: "أرسل مستندًا" },
  audio: { en: "Sent a voice note", ar: "أرسل رسالة صوتية" },
  location: { en: "Shared a location", ar: "شارك موقعًا" },
  phoneview: { en: "Viewed your phone number", ar: "اطّلع على رقم هاتفك" },
  negotiation: { en: "There is news about the price", ar: "هناك جديد بشأن السعر" },
};

function previewOf({ content, isModerationRejected }: Message, language: keyof Text): string {
  // A rejected text is withheld, and since PREVIEWS has no entry for text the body becomes "New
  // message". A rejected photo still reads "Sent a photo".
  const text = isModerationRejected ? undefined : content.text?.slice(0, LONGEST_PREVIEW);
  return text ?? (PREVIEWS[Object.keys(content)[0] ?? ""] ?? NEW_MESSAGE)[language];
}

function push({ store, pushToUser }: ChatService, userXID: string, room: Room, message: Message): void {
  const url = `${store.origin}/chat/user/${message.senderXID}/${room.adXID}`;
  pushToUser(userXID, (language) => ({
    notification: {
      title: store.users.get(message.senderXID)?.name || NEW_MESSAGE[language],
      body: previewOf(message, language),
    },
    data: { type: "new_message", roomXID: room.id, createdAt: String(message.createdAt), url },
  }));
}

/**
 * messageDocument leaves the room out, but a socket serves all rooms of its user, so the event has
 * to name it.
 */
export const inRoom = (message: Message) => ({ ...messageDocument(message), roomXID: message.roomXID });

/** Tells the members of a new message: by their sockets, and by push where none is listening. */
export function deliver(chat: ChatService, room: Room, message: Message, except?: Line): void {
  chat.lines.tell(peopleIn(room), "new_message", [inRoom(message)], except);
  for (const { userXID, role } of room.members) {
    if (role !== "owner" && userXID !== message.senderXID) {
      tellInboxCount(chat, userXID);
      // A headless socket is not sent new_message, so a user who has only such sockets gets a push
      // as well. System notices update the count but are not pushed.
      if (message.senderXID !== SYSTEM && !chat.lines.of(userXID).some(({ mode }) => mode === "full")) {
        push(chat, userXID, room, message);
      }
    }
  }
}

export function changeMessage(
  chat: ChatService,
  room: Room,
  message: Message,
  changes: Partial<Message>,
  except?: Line,
): number {
  // One tick stamps the message, the room and the event, so that the three agree. The stamp
  // follows the changes in each spread, so a value in them cannot override it.
  const updatedAt = chat.archive.tick();
  chat.archive.messages.update(message.id, { ...changes, updatedAt });
  chat.archive.rooms.update(room.id, { updatedAt });
  chat.lines.tell(
    peopleIn(room),
    "message_updated",
    { ...changes, roomXID: room.id, xid: message.id, updatedAt },
    except,
  );
  return updatedAt;
}

/** Writes a notice into the rooms of an ad that is sold, and of a user who is suspended or let back in. */
export function watchMarketplace(chat: ChatService): void {
  const { store, archive } = chat;
  const announce = (rooms: readonly Room[], system: MessageContent["system"]) => {
    for (const room of rooms) {
      deliver(chat, room, archive.addMessage(room, { senderXID: SYSTEM, content: { system } }));
    }
  };
  store.ads.watch((adXID) => {
    const ad = store.ads.get(adXID);
    if (ad) {
      const sellers = sellersOf(store, ad);
      const rooms = archive.rooms.filter((room) => room.adXID === adXID);
      for (const room of rooms.filter((known) => holderOf(known, "seller") !== sellers[0])) {
        archive.handOver(room, sellers);
      }
      if (ad.state === "sold") {
        // The watcher can run again for an ad that is still sold; a room whose last message is
        // already the sold notice does not get a second one.
        announce(
          rooms.filter((room) => archive.lastMessageOf(room).content.system?.type !== "sold"),
          { type: "sold" },
        );
      }
    }
  });
  store.users.watch((userXID) => {
    const suspended = isSuspended(store, userXID);
    // The archive remembers the last known suspension, so a change to a user that leaves it as it
    // was writes no notice.
    if (suspended !== archive.chatter(userXID).isSuspended) {
      archive.changeChatter(userXID, { isSuspended: suspended });
      announce(archive.roomsOf(userXID), { type: suspended ? "banned" : "unbanned" });
    }
  });
}
