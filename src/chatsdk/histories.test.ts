import { Random } from "sandbox/store/sample/random";
import { eventually } from "src/core/testing";
import { expect, it } from "vitest";
import { type Chatter, type Market, openChat } from "./testing/market";

const HISTORIES = 300;
const STEPS = 30;
const query = { roles: [] };
const pageSize = 3;

/** Ends once everything that the service has sent before is in the store. */
async function hearEverything(client: Chatter): Promise<void> {
  await eventually(async () => {
    await client.connect();
    expect(await client.run(client.effects.blockUser({ contactXID: "nobody", shouldBlock: false }))).toBe(
      true,
    );
  });
}

function createHistory({ chat, adXIDs, seller, buyer }: Market, random: Random) {
  const typed: { text: string; by: Chatter }[] = [];
  const oneOrNone = <Item>(items: Item[]) => items[random.whole(0, items.length)];
  const anyRoom = (client: Chatter) => oneOrNone(Object.values(client.state().rooms.roomsByXID));

  function send(client: Chatter) {
    const room = anyRoom(client);
    if (!room && client.xid !== buyer.xid) {
      return undefined;
    }
    const text = random.uuid();
    typed.push({ text, by: client });
    const address = room
      ? { adXID: room.adXID, roomXID: room.xid }
      : { adXID: random.pick(adXIDs), contactXID: seller.xid };
    return client.run(client.effects.sendMessage({ ...address, content: { text } }));
  }

  const loadRooms = (client: Chatter) => client.run(client.effects.loadMoreRooms({ query, pageSize }));
  const loadMessages = (client: Chatter) =>
    client.run(client.effects.loadMoreMessages({ roomXID: anyRoom(client)?.xid, pageSize }));

  function withdraw(client: Chatter) {
    const roomXID = anyRoom(client)?.xid;
    const own = client.messagesOf(roomXID).filter(({ senderXID }) => senderXID === client.xid);
    void client.run(client.effects.activeRoomChange({ roomXID }));
    return client.run(client.effects.unsendMessage({ messageXID: oneOrNone(own)?.xid }));
  }

  async function interrupt(client: Chatter, how: "close" | "expire") {
    await hearEverything(client);
    const isDown = client.until(() => client.state().connection.status === "down");
    chat.drop(client.xid, how);
    await isDown;
  }

  async function loseReply(client: Chatter) {
    const [name, step] = random.pick([
      ["send_message", send],
      ["load_recent_rooms", loadRooms],
      ["load_recent_messages", loadMessages],
      ["update_message_fields", withdraw],
    ] as const);
    await client.connect();
    chat.faults.add({ userXID: client.xid, name, silent: true });
    void step(client);
    await interrupt(client, "close");
    chat.faults.clear();
  }

  /** These may overlap with whatever follows. */
  const calls = [
    ...[
      send,
      send,
      send,
      send,
      send,
      send,
      loadRooms,
      loadRooms,
      loadMessages,
      loadMessages,
      loadMessages,
      withdraw,
      withdraw,
    ],
    (client: Chatter) => client.run(client.effects.setSubscriptionMode({ mode: "headless" })),
    (client: Chatter) => client.run(client.effects.setSubscriptionMode({ mode: "full" })),
    (client: Chatter) =>
      client.run(
        client.effects.markAsImportant({
          roomXID: anyRoom(client)?.xid ?? "",
          isImportant: random.chance(0.5),
        }),
      ),
  ];
  const upheavals = [
    (client: Chatter) => interrupt(client, "close"),
    (client: Chatter) => interrupt(client, "expire"),
    loseReply,
    hearEverything,
    hearEverything,
  ];

  async function play(clients: Chatter[]): Promise<void> {
    const running: unknown[] = [];
    chat.setEcho(random.pick(["after", "before"]));
    for (let step = 0; step < STEPS; step += 1) {
      const client = random.pick(clients);
      if (random.chance(0.15)) {
        await random.pick(upheavals)(client);
      } else {
        running.push(random.pick(calls)(client));
        await (random.chance(0.5) && running.at(-1));
      }
      expect(chat.socketsOf(client.xid).length).toBeLessThan(2);
    }
    await Promise.all(running);
  }
  return { play, typed };
}

/** As somebody who opens the inbox and every room, and scrolls each to its end. */
async function readEverything(client: Chatter): Promise<void> {
  const { run, effects, state } = client;
  await hearEverything(client);
  await run(effects.setSubscriptionMode({ mode: "full" }));
  await eventually(async () => {
    await run(effects.loadMoreRooms({ query, pageSize }));
    expect(state().rooms.pagination["roles|all"]?.dataGaps).toEqual([]);
    const roomXIDs = Object.keys(state().rooms.roomsByXID);
    await Promise.all(roomXIDs.map((roomXID) => run(effects.loadMoreMessages({ roomXID, pageSize }))));
    expect(roomXIDs.flatMap((roomXID) => state().messages.pagination[roomXID]?.dataGaps ?? [0])).toEqual([]);
  });
  await hearEverything(client);
}

it("ends every random history with the service's rooms and messages on both sides", {
  timeout: 300_000,
}, async () => {
  const market = await openChat();
  const { chat } = market;
  for (let seed = 1; seed <= HISTORIES; seed += 1) {
    const clients = [await market.buyer.start(), await market.seller.start()];
    const { play, typed } = createHistory(market, new Random(seed));
    await play(clients);
    await Promise.all(clients.map(readEverything));

    for (const client of clients) {
      await hearEverything(client);
      const { rooms } = chat.call(client.xid, "load_recent_rooms", { query, pageSize: 50 });
      const shownRooms = client.selectors.buildSelectSortedRoomsByFilter(query)(client.store.getState());
      const outline = ({ xid, userFields }: (typeof shownRooms | typeof rooms)[number]) => [
        xid,
        userFields?.isImportant,
      ];
      expect(shownRooms.map(outline), `seed ${seed}`).toEqual(rooms.map(outline));
      expect(client.state().rooms.unreadCounts, `seed ${seed}`).toEqual(
        Object.fromEntries(
          rooms.filter(({ unreadCount }) => unreadCount).map(({ xid, unreadCount }) => [xid, unreadCount]),
        ),
      );
      for (const { xid: roomXID } of rooms) {
        const { messages } = chat.call(client.xid, "load_recent_messages", { roomXID, pageSize: 50 });
        const delivered = client.messagesOf(roomXID).filter(({ error }) => !error);
        expect(delivered, `seed ${seed}`).toMatchObject(
          messages.sort((one, other) => one.createdAt - other.createdAt),
        );
      }
    }
    for (const { text, by } of typed) {
      const copies = Object.values(by.selectors.selectAllMessagesByRoomMap(by.store.getState())).flat();
      expect(
        copies.filter(({ content }) => content.text === text),
        `seed ${seed}`,
      ).toHaveLength(1);
    }

    for (const { xid, close } of clients) {
      await close();
      await eventually(() => expect(chat.socketsOf(xid)).toEqual([]));
      for (const { id } of chat.archive.roomsOf(xid)) {
        chat.call(xid, "delete_room", { roomXID: id });
      }
    }
  }
});
