import type { Ad, Store } from "../../store/index.ts";
import { KNOWN_PEOPLE, type KnownPerson } from "../../store/sample/people.ts";
import { DAY_IN_MS } from "../../time.ts";
import type { Archive } from "../archive.ts";
import { negotiate } from "../negotiation.ts";
import { SYSTEM } from "../records.ts";
import { found } from "../refusal.ts";
import { sellersOf } from "../sellers.ts";
import { createAttachments } from "./attachments.ts";
import { bargains, buyer, type Line, longTalk, notice, seller, smallTalk } from "./lines.ts";

const ROOM_COUNT = 65;
const MINUTE = 60_000;
const FIRST_CLOSED_AD_ID = 4_900_001;

interface Conversation {
  adXID: string;
  /** The buyer, then who sells. */
  people: string[];
  lines: Line[];
  /** How many of the last messages the sample user has not read. */
  unread?: number;
  isImportant?: boolean;
  /** Milliseconds from one message to the next. */
  pace?: number;
}

const priceOf = (ad: Ad) => Number(ad.extraFields.price);

/** Hands out ads and people, no stranger twice, so that a block shuts one room only. */
function createCast(store: Store) {
  const person = (key: KnownPerson) =>
    found(
      store.users.find(({ name }) => name === KNOWN_PEOPLE[key].name),
      key,
    ).externalID;
  const me = person("seller");
  const knownNames = new Set<string>(Object.values(KNOWN_PEOPLE).map(({ name }) => name));
  const taken = new Set(
    store.users.filter(({ name }) => knownNames.has(name)).map(({ externalID }) => externalID),
  );
  const priced = store.ads.filter((ad) => ad.state === "active" && priceOf(ad) >= 20 && ad.photos.length > 0);
  const mine = priced.filter(({ userExternalID }) => userExternalID === me);
  let turn = 0;

  /** Walks the ads in long steps, so that they are of many categories. */
  function strangersAd(fits: (ad: Ad) => boolean = () => true): Ad {
    turn += 1;
    const isFree = (ad: Ad) => !taken.has(ad.userExternalID) && !ad.agencyExternalID && fits(ad);
    const ad = found(
      priced.slice((turn * 331) % priced.length).find(isFree) ?? priced.find(isFree),
      "A stranger's ad",
    );
    taken.add(ad.userExternalID);
    return ad;
  }

  return {
    me,
    person,
    priced,
    strangersAd,
    myAd: () => found(mine[turn % mine.length], "An ad of the sample user"),
    buying: (ad: Ad, lines: Line[]): Conversation => ({
      adXID: ad.externalID,
      people: [me, ...sellersOf(store, ad)],
      lines,
    }),
    selling: (ad: Ad, lines: Line[], buyerXID = strangersAd().userExternalID): Conversation => ({
      adXID: ad.externalID,
      people: [buyerXID, me],
      lines,
    }),
  };
}

type Cast = ReturnType<typeof createCast>;

function closedRooms(store: Store, archive: Archive, cast: Cast): Conversation[] {
  const states = ["sold", "inactive", "deleted", "rejected", "soft_rejected", "archived"] as const;
  const ofClosedAds = states.map((state, index) => {
    const id = FIRST_CLOSED_AD_ID + index;
    const ad = store.ads.put({
      ...structuredClone(cast.strangersAd()),
      id,
      externalID: String(id),
      state,
      activeProducts: {},
    });
    return cast.buying(ad, [...smallTalk(2, index), ...(state === "sold" ? [notice("sold")] : [])]);
  });
  const [blockedByMe, blockingMe] = [cast.strangersAd(), cast.strangersAd()];
  archive.changeChatter(cast.me, { blocked: [blockedByMe.userExternalID] });
  archive.changeChatter(blockingMe.userExternalID, { blocked: [cast.me] });
  return [...ofClosedAds, cast.buying(blockedByMe, smallTalk(4)), cast.buying(blockingMe, smallTalk(3))];
}

function specialRooms(store: Store, cast: Cast): Conversation[] {
  const { me, person, buying, selling, myAd, strangersAd } = cast;
  const rich = strangersAd(({ photos }) => photos.length >= 3);
  const flood = (length: number, say: typeof buyer) =>
    Array.from({ length }, (_, index) => say(`Are you there? (${index + 1})`));
  const agencyAd = cast.priced.find((ad) => sellersOf(store, ad)[0] === person("agencyAgent"));
  const bargain = (ad: Ad, index: number) => bargains(priceOf(ad))[index] ?? [];
  return [
    { ...selling(myAd(), smallTalk(1)), unread: 1 },
    {
      ...buying(rich, longTalk(createAttachments(store, me, rich), priceOf(rich))),
      isImportant: true,
      pace: (10 * DAY_IN_MS) / 130,
    },
    ...bargains(1).flatMap((_, index) => {
      const [own, other] = [myAd(), strangersAd()];
      return [selling(own, bargain(own, index)), buying(other, bargain(other, index))];
    }),
    { ...selling(myAd(), flood(99, buyer)), unread: 99, isImportant: true },
    { ...buying(strangersAd(), [...smallTalk(1), ...flood(120, seller)]), unread: 120 },
    buying(found(agencyAd, "An agent's ad"), smallTalk(4, 3)),
    buying(
      strangersAd((ad) => store.users.get(ad.userExternalID)?.isVerified === true),
      smallTalk(3, 2),
    ),
    selling(myAd(), smallTalk(2, 1), person("nameless")),
    selling(myAd(), smallTalk(2, 4), "0dead000-0000-4000-8000-000000000000"),
    {
      adXID: String(FIRST_CLOSED_AD_ID - 1),
      people: [me, strangersAd().userExternalID],
      lines: smallTalk(2),
    },
  ];
}

function write(archive: Archive, me: string, conversation: Conversation, endsAt: number): void {
  const { adXID, people, lines, unread = 0, isImportant, pace = MINUTE } = conversation;
  const room = archive.openRoom(adXID, people);
  const timeOf = (index: number) => Math.round(endsAt - (lines.length - 1 - index) * pace);
  for (const [index, { by, content, ...more }] of lines.entries()) {
    const negotiation =
      content.negotiation && negotiate(room.negotiation, content.negotiation, by === "buyer" ? by : "seller");
    room.negotiation = negotiation ?? room.negotiation;
    archive.addMessage(room, {
      senderXID: room.members.find(({ role }) => role === by)?.userXID ?? SYSTEM,
      content: negotiation
        ? { negotiation: { state: negotiation.state, value: negotiation.value } }
        : content,
      createdAt: timeOf(index),
      ...more,
    });
  }
  for (const userXID of people) {
    const lastReadAt = timeOf(lines.length - 1 - (userXID === me ? unread : 0));
    archive.changeMember(room, userXID, {
      lastReadAt,
      lastReceivedAt: endsAt,
      userFields: userXID === me ? { isImportant } : {},
    });
    archive.changeChatter(userXID, { lastSeenAt: endsAt });
  }
}

/** The talks behind the agencies' chat leads. */
function writeLeads(store: Store, archive: Archive): void {
  const leads = store.leads.filter(({ type }) => type === "chat");
  const byRoom = new Map(leads.map((lead) => [`${lead.adExternalID}/${lead.buyerExternalID}`, lead]));
  for (const [index, { adExternalID, buyerExternalID, sentAt }] of [...byRoom.values()].entries()) {
    const sellers = sellersOf(store, found(store.ads.get(adExternalID), "The ad of a lead"));
    const conversation = {
      adXID: adExternalID,
      people: [buyerExternalID, ...sellers],
      lines: smallTalk(1, index),
    };
    write(archive, sellers[0], conversation, sentAt * 1000);
  }
}

/** Gives the known seller an inbox that shows everything a room can be. The known buyer has no room yet. */
export function fillWithConversations(store: Store, archive: Archive): void {
  writeLeads(store, archive);
  const cast = createCast(store);
  const conversations = [...specialRooms(store, cast), ...closedRooms(store, archive, cast)];
  for (let index = conversations.length; index < ROOM_COUNT; index += 1) {
    const lines = smallTalk(2 + (index % 5), index);
    const conversation =
      index % 2 === 0 ? cast.buying(cast.strangersAd(), lines) : cast.selling(cast.myAd(), lines);
    conversations.push({ ...conversation, isImportant: index % 11 === 0 });
  }
  const now = Date.now();
  for (const [index, conversation] of conversations.entries()) {
    write(archive, cast.me, conversation, now - (5 + 12 * index ** 2) * MINUTE - index);
  }
}
