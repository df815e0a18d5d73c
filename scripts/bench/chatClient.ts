/*
 * Measures the chat client without a browser: how long a message takes to the other side, and what
 * storing one costs as a room grows. A buyer and a seller each get a client, connected to the same
 * sandbox. The buyer sends 200 messages one by one, and the seller's messages are watched for
 * each. Then messages are dispatched straight into the buyer's store, in a room filled to 10,000
 * and in one filled to 100.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { findPerson, grantTokens } from "../../sandbox/testing.ts";
import type * as clientModule from "../../src/chatsdk/testing/client.ts";
import config from "../../vite.config.ts";
import { median, print } from "./print.ts";

const ROUNDS = 200;

/** Builds the client as the app's page has it, as Node cannot read react-native. Each build is a client of its own. */
async function loadClient(outDir: string): Promise<typeof clientModule> {
  const ssr = join(import.meta.dirname, "../../src/chatsdk/testing/client.ts");
  await build({
    ...config,
    configFile: false,
    logLevel: "error",
    environments: {},
    ssr: { noExternal: true },
    build: { ssr, outDir, copyPublicDir: false },
  });
  return import(join(outDir, "client.js"));
}

async function startClient(sandbox: RunningSandbox, folder: string, person: "buyer" | "seller") {
  // Node caches modules by their path, so one folder for both would give them the same module.
  const { createClient } = await loadClient(join(folder, person));
  const client = createClient(sandbox.origin, [await grantTokens(sandbox, findPerson(sandbox, person))]);
  await client.run(client.effects.setSubscriptionMode({ mode: "full" }));
  await client.connect();
  return client;
}

/** Microseconds to store one more message in a room that holds so many. */
function timeStoring(
  { store, actions, messagesOf }: clientModule.TestClient,
  roomXID: string,
  held: number,
): number {
  const receive = (createdAt: number) => {
    const message = {
      xid: `m${createdAt}`,
      roomXID,
      senderXID: "other",
      content: { text: "Hello" },
      createdAt,
      updatedAt: createdAt,
    };
    const startedAt = performance.now();
    store.dispatch(actions.serverNewMessage({ messages: [message], myUserXID: "me" }));
    return (performance.now() - startedAt) * 1000;
  };
  const room = store.getState().nexil.rooms.roomsByXID[roomXID];
  // New messages are dated from here on, one millisecond apart, so they come after what the room
  // holds.
  const start = room?.lastActivityAt ?? 0;
  const missing = held - messagesOf(roomXID).length;
  // With 100 wanted and 1 there, 99 + 30 messages are dispatched. Only the last 30 count, as the
  // ones before them just fill the room. A room that is already full still gets its 30.
  const times = Array.from({ length: Math.max(0, missing) + 30 }, (_, index) => receive(start + 1 + index));
  return median(times.slice(-30));
}

export async function measureChatClient(sandbox: RunningSandbox): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), "bench-chat-"));
  const buyer = await startClient(sandbox, folder, "buyer");
  const seller = await startClient(sandbox, folder, "seller");
  const sellerXID = findPerson(sandbox, "seller").externalID;
  const ads = sandbox.store.ads.filter((ad) => ad.userExternalID === sellerXID && ad.state === "active");
  const openRoom = async (adXID = "") => {
    await buyer.run(buyer.effects.activeRoomChange({ adXID, contactXID: sellerXID }));
    await buyer.run(buyer.effects.sendActiveRoomTextMessage({ message: "Hello" }));
    return buyer.state().rooms.activeRoomXID ?? "";
  };

  const roomXID = await openRoom(ads[0]?.externalID);
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const message = `Message ${round}`;
    const startedAt = performance.now();
    // Not awaited yet: the clock stops when the seller holds the message, whether or not the
    // buyer's own send has settled.
    const sending = buyer.run(buyer.effects.sendActiveRoomTextMessage({ message }));
    await seller.until(() => seller.messagesOf(roomXID).at(-1)?.content.text === message);
    times.push(performance.now() - startedAt);
    // Keeps the next round from starting while this send is still under way.
    await sending;
  }
  print("A chat message reaches the other client", median(times), " ms", 50);

  // The large room first, so that the small one is not measured on cold code.
  const many = timeStoring(buyer, roomXID, 10_000);
  const few = timeStoring(buyer, await openRoom(ads[1]?.externalID), 100);
  print("Storing a chat message beside 100", few, " µs");
  // The limit comes from the small room: 12 µs there allow 36 µs here. It tests growth with the
  // room, not the speed of the machine.
  print("Storing a chat message beside 10,000", many, " µs", Math.round(3 * few));
  await Promise.all([buyer.close(), seller.close()]);
  rmSync(folder, { recursive: true });
}
