import { expect, it } from "vitest";
import { NexilFSA } from "../actions";
import type { RoomDTO } from "../types";
import { receipts } from "./members";

it("a contact's receipt of which a room names one time moves that one forward, and none back", () => {
  const before = { roomXID: "room", userXID: "contact", lastReadAt: 10, lastReceivedAt: 20 };
  const lastMessage = { xid: "message", senderXID: "me", content: {}, createdAt: 20, updatedAt: 20 };
  const room: RoomDTO = {
    xid: "room",
    adXID: "ad",
    contactXID: "contact",
    myRole: "buyer",
    otherMembers: [],
    state: "active",
    lastMessage,
    updatedAt: 20,
    receipts: [{ userXID: "contact", lastReadAt: 20 }],
  };
  const after = receipts(
    { receiptsByXID: { room: { contact: before } } },
    NexilFSA.rpcLoadRoomSuccess({ request: { roomXID: "room" }, response: { room }, settledAt: 0 }),
  );
  expect(after.receiptsByXID.room?.contact).toEqual({ ...before, lastReadAt: 20 });
});
