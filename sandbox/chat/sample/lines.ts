import type { NegotiationState } from "src/chatsdk/constants";
import type { MessageContent } from "src/chatsdk/types";
import type { Message } from "../records.ts";

/** One message of a made-up conversation. */
export type Line = { by: "buyer" | "seller" | "system"; content: MessageContent } & Partial<Message>;

export const buyer = (text: string, more?: Partial<Message>): Line => ({
  by: "buyer",
  content: { text },
  ...more,
});
export const seller = (text: string, more?: Partial<Message>): Line => ({
  by: "seller",
  content: { text },
  ...more,
});
export const notice = (type: "sold" | "banned" | "unbanned"): Line => ({
  by: "system",
  content: { system: { type } },
});

const EXCHANGES: readonly (readonly [question: string, answer: string])[] = [
  ["Hello, is it still available?", "Yes, it is."],
  ["مرحبا، هل ما زال متوفرًا؟", "أهلًا، نعم متوفر."],
  ["What is your last price?", "The price is fair, but I can go down a little."],
  ["Can I come and see it this weekend?", "Saturday morning suits me."],
  ["هل يمكن التوصيل إلى بيروت؟", "نعم، خلال يومين."],
  ["How long have you had it?", "About a year, and it was hardly used."],
  ["Is there any damage?", "Only what you see in the photos."],
  ["أين يمكننا أن نلتقي؟", "في ساحة ساسين بعد الخامسة."],
  ["Does it come with its papers?", "Yes, I have kept everything."],
  ["Thank you, I will let you know tomorrow.", "You are welcome!"],
];

/** Questions and answers in turn, beginning somewhere in the list. */
export const smallTalk = (length: number, start = 0): Line[] =>
  Array.from({ length }, (_, index) => {
    const [question = "", answer = ""] = EXCHANGES[(start + Math.floor(index / 2)) % EXCHANGES.length] ?? [];
    return index % 2 === 0 ? buyer(question) : seller(answer);
  });

/** Conversations that end in each state of a negotiation, with an open offer after a rejected one among them. */
export function bargains(price: number): Line[][] {
  const move = (by: Line["by"], state: NegotiationState, share?: number): Line => ({
    by,
    content: { negotiation: { state, value: share && Math.round(price * share) } },
  });
  const offer = move("buyer", "buyer_made_offer", 0.8);
  const counter = move("seller", "seller_made_offer", 0.95);
  const rejection = move("seller", "offer_rejected");
  return [
    [move("seller", "initiated")],
    [offer],
    [offer, counter],
    [offer, rejection],
    [offer, rejection, move("buyer", "buyer_made_offer", 0.9)],
    [offer, counter, move("buyer", "accepted")],
  ].map((moves) => [...smallTalk(2), ...moves]);
}

/** 130 messages, with every kind among the last of them. */
export function longTalk(
  { images, files, audio }: Required<Pick<MessageContent, "images" | "files" | "audio">>,
  price: number,
): Line[] {
  const ending: Line[] = [
    notice("banned"),
    notice("unbanned"),
    notice("sold"),
    seller("The other buyer changed his mind, so it is for sale again."),
    { by: "buyer", content: { phoneview: { type: "call" } } },
    seller("Pay a deposit to the card 4111111111111111 and I will keep it for you.", { warning: true }),
    seller("This text broke the rules.", { isModerationRejected: true }),
    buyer("Sorry, wrong chat!", { messageFields: { isUnsent: true } }),
    buyer("I only pay when we meet. Do you have more photos?"),
    { by: "seller", content: { images } },
    { by: "seller", content: { files } },
    { by: "seller", content: { audio } },
    ...(bargains(price)[2]?.slice(2) ?? []),
    { by: "buyer", content: { location: { lat: 33.8869, lng: 35.5196 } } },
    seller("I know the place. The bus times are at https://example.com/buses"),
  ];
  return [...smallTalk(130 - ending.length), ...ending];
}
