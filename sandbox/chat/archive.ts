import { randomUUID } from "node:crypto";
import type { RoomMemberRole } from "src/chatsdk/constants";
import type { Store, Table } from "../store/index.ts";
import type { Chatter, Member, Message, Room } from "./records.ts";
import { found } from "./refusal.ts";

function append<Item>(lists: Map<string, Item[]>, key: string, item: Item): void {
  const list = lists.get(key) ?? [];
  list.push(item);
  lists.set(key, list);
}

export const memberOf = (room: Room, userXID: string): Member =>
  found(
    room.members.find((member) => member.userXID === userXID),
    "The room",
  );

export const holderOf = (room: Room, role: "buyer" | "seller"): string =>
  found(
    room.members.find((member) => member.role === role),
    `The ${role}`,
  ).userXID;

const ROLES: readonly RoomMemberRole[] = ["buyer", "seller"];

/** The members of a room: its buyer, who sells, and who else owns the ad. Those whom it knows keep what they have read. */
const seat = (people: readonly string[], known: readonly Member[] = []): Member[] =>
  people.map((userXID, index) => ({
    lastReceivedAt: 0,
    lastReadAt: 0,
    userFields: {},
    deletedAt: 0,
    updatedAt: 0,
    ...known.find((member) => member.userXID === userXID),
    userXID,
    role: ROLES[index] ?? "owner",
  }));

/** Rooms and messages, kept in the store; messages are found by room. */
export class Archive {
  readonly rooms: Table<Room>;
  readonly messages: Table<Message>;
  readonly #chatters: Table<Chatter>;
  readonly #messagesByRoom = new Map<string, Message[]>();
  #lastTime = 0;

  constructor(store: Store) {
    this.rooms = store.table<Room>("chatRooms");
    this.messages = store.table<Message>("chatMessages");
    this.#chatters = store.table<Chatter>("chatUsers");
    for (const message of this.messages.all()) {
      append(this.#messagesByRoom, message.roomXID, message);
    }
  }

  /** No two changes share a time: pages are cut by times. */
  tick(): number {
    this.#lastTime = Math.max(Date.now(), this.#lastTime + 1);
    return this.#lastTime;
  }

  chatter(id: string): Chatter {
    return this.#chatters.get(id) ?? { id, clearedAt: 0, lastSeenAt: 0, blocked: [], isSuspended: false };
  }

  changeChatter(id: string, changes: Partial<Chatter>): void {
    this.#chatters.put({ ...this.chatter(id), ...changes });
  }

  /** Also those that the user has deleted. */
  roomsOf(userXID: string): readonly Room[] {
    return this.rooms.filter(({ members }) => members.some((member) => member.userXID === userXID));
  }

  /** Oldest first. */
  messagesOf(room: Room): readonly Message[] {
    return this.#messagesByRoom.get(room.id) ?? [];
  }

  messagesAfter(room: Room, time: number): readonly Message[] {
    const messages = this.messagesOf(room);
    return messages.slice(messages.findLastIndex(({ createdAt }) => createdAt <= time) + 1);
  }

  lastMessageOf(room: Room): Message {
    return found(this.messagesOf(room).at(-1), "The room's last message");
  }

  isDeletedBy(room: Room, userXID: string): boolean {
    return memberOf(room, userXID).deletedAt >= this.lastMessageOf(room).createdAt;
  }

  openRoom(adXID: string, people: readonly string[]): Room {
    return this.rooms.put({ id: randomUUID(), adXID, members: seat(people), updatedAt: 0 });
  }

  /** An ad in other hands takes its conversations along. */
  handOver(room: Room, sellers: readonly string[]): void {
    const people = new Set([holderOf(room, "buyer"), ...sellers]);
    this.rooms.update(room.id, { members: seat([...people], room.members), updatedAt: this.tick() });
  }

  changeMember(room: Room, userXID: string, changes: Partial<Member>): void {
    Object.assign(memberOf(room, userXID), changes);
    this.rooms.put(room);
  }

  addMessage(room: Room, fields: Pick<Message, "senderXID" | "content"> & Partial<Message>): Message {
    const createdAt = fields.createdAt ?? this.tick();
    const message = this.messages.put({
      id: randomUUID(),
      roomXID: room.id,
      createdAt,
      updatedAt: createdAt,
      ...fields,
    });
    append(this.#messagesByRoom, room.id, message);
    this.rooms.update(room.id, { updatedAt: createdAt });
    return message;
  }
}
