import { expect, it } from "vitest";
import { NexilFSA } from "../actions";
import type { RoomDTO } from "../types";
import { rooms } from "./rooms";

const room = (updatedAt: number, value: number, lastMessageAt = 1000): RoomDTO => ({
  xid: "room",
  adXID: "ad",
  contactXID: "seller",
  myRole: "buyer",
  otherMembers: [],
  state: "active",
  roomFields: { negotiation: { state: "buyer_made_offer", value } },
  lastMessage: {
    xid: "message",
    senderXID: "me",
    content: {},
    createdAt: lastMessageAt,
    updatedAt: lastMessageAt,
  },
  updatedAt,
});

it.each([
  { name: "is dated before its own last message", held: room(990, 80), answer: room(996, 90), takes: true },
  { name: "is older than the held one", held: room(996, 80), answer: room(990, 90), takes: false },
  {
    name: "does not know the last message yet",
    held: room(996, 80),
    answer: room(996, 90, 500),
    takes: false,
  },
])("a record that $name is taken over: $takes", ({ held, answer, takes }) => {
  const state = [held, answer].reduce(
    (before, dto) =>
      rooms(
        before,
        NexilFSA.rpcLoadRoomSuccess({ request: { roomXID: "room" }, response: { room: dto }, settledAt: 0 }),
      ),
    rooms(undefined, { type: "start" }),
  );
  expect(state.roomsByXID.room?.roomFields?.negotiation?.value).toBe(takes ? 90 : 80);
});
