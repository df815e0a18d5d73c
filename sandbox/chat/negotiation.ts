import type { NegotiationState, RoomMemberRole } from "src/chatsdk/constants";
import type { NegotiationInfo } from "src/chatsdk/types";
import { check } from "./refusal.ts";

/** The states from which each side may make a move. */
const ALLOWED_FROM: Record<NegotiationState, Record<"buyer" | "seller", readonly NegotiationState[]>> = {
  initiated: { buyer: [], seller: ["initiated"] },
  buyer_made_offer: {
    buyer: ["initiated", "buyer_made_offer", "seller_made_offer", "offer_rejected"],
    seller: [],
  },
  seller_made_offer: { buyer: [], seller: ["buyer_made_offer", "seller_made_offer"] },
  offer_rejected: { buyer: [], seller: ["buyer_made_offer"] },
  accepted: { buyer: ["seller_made_offer", "accepted"], seller: ["buyer_made_offer", "accepted"] },
};

export const NEGOTIATION_STATES = Object.keys(ALLOWED_FROM) as NegotiationState[];

/** Nobody can offer more than this share of the price, so a rejected bid that leaves no cent below it is no minimum. */
const HIGHEST_SHARE = 1.2;

/** The room's negotiation after a move. */
export function negotiate(
  last: NegotiationInfo | undefined,
  { state, value }: NegotiationInfo,
  senderRole: RoomMemberRole,
  price?: number,
): NegotiationInfo {
  const from = last?.state ?? "initiated";
  check(
    ALLOWED_FROM[state][senderRole === "buyer" ? "buyer" : "seller"].includes(from),
    `${state} cannot follow ${from}`,
  );
  const isOffer = state === "buyer_made_offer" || state === "seller_made_offer";
  check(!isOffer || value !== undefined, "An offer needs an amount");

  const turnsDown =
    from === "buyer_made_offer" && (state === "seller_made_offer" || state === "offer_rejected");
  const lastRejectedBid = turnsDown ? last?.value : last?.lastRejectedBid;
  if (state === "buyer_made_offer" && value && lastRejectedBid) {
    const nextBid = (Math.round(lastRejectedBid * 100) + 1) / 100;
    check(
      value > lastRejectedBid || (price && nextBid / price > HIGHEST_SHARE),
      "The offer must be above the rejected one",
    );
  }
  return { state, value: isOffer ? value : last?.value, lastRejectedBid, senderRole };
}
