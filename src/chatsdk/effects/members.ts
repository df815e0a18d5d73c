import { lastOf } from "../messageLog";
import { shouldMarkAsRead, shouldMarkAsReceived } from "../rules";
import type { Calls, ReceiptTimes } from "../types";
import { createThunk } from "./createThunk";

export const loadBlockedUser = createThunk(async ({ rpc, getState }, request: { contactXID: string }) => {
  if (!getState().blockedContacts.byXID[request.contactXID]) {
    await rpc.run("loadBlockedUser", { request });
  }
});

/** Answers whether the service did it. */
export const blockUser = createThunk(
  async ({ rpc }, request: Calls["block_user"]["request"]) =>
    !(await rpc.run("blockUser", { request })).error,
);

const createMarking = (time: keyof ReceiptTimes, isDue: typeof shouldMarkAsRead) =>
  createThunk(async ({ rpc, getState }, { roomXIDs }: { roomXIDs: readonly string[] }) => {
    const {
      connection: { userXID },
      messages,
      receipts: { receiptsByXID },
    } = getState();
    const receipts = roomXIDs.flatMap((roomXID) => {
      const last = lastOf(messages.messagesByRoom[roomXID]);
      return last && userXID && isDue(receiptsByXID[roomXID]?.[userXID], last, userXID)
        ? { roomXID, [time]: last.createdAt }
        : [];
    });
    if (receipts.length > 0) {
      await rpc.run("sendReceipts", { request: { receipts } });
    }
  });

export const markAsReceived = createMarking("lastReceivedAt", shouldMarkAsReceived);
export const markAsRead = createMarking("lastReadAt", shouldMarkAsRead);
