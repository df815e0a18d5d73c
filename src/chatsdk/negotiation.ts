import { NegotiationState, RoomMemberRole } from "./constants";
import type { NegotiationInfo } from "./types";

const { INITIATED, BUYER_MADE_OFFER, SELLER_MADE_OFFER, OFFER_REJECTED, ACCEPTED } = NegotiationState;

const MOVES: Record<NegotiationState, Record<"buyer" | "seller", readonly NegotiationState[]>> = {
  [INITIATED]: { buyer: [BUYER_MADE_OFFER], seller: [INITIATED] },
  [BUYER_MADE_OFFER]: { buyer: [BUYER_MADE_OFFER], seller: [SELLER_MADE_OFFER, OFFER_REJECTED, ACCEPTED] },
  [SELLER_MADE_OFFER]: { buyer: [BUYER_MADE_OFFER, ACCEPTED], seller: [SELLER_MADE_OFFER] },
  [OFFER_REJECTED]: { buyer: [BUYER_MADE_OFFER], seller: [] },
  [ACCEPTED]: { buyer: [ACCEPTED], seller: [ACCEPTED] },
};

interface Turn {
  lastNegotiation?: NegotiationInfo;
  nextSender?: RoomMemberRole;
}

/** None from a state that this version does not know. */
export function getPossibleNegotiationNextStates({
  lastNegotiation,
  nextSender,
}: Turn): readonly NegotiationState[] {
  const side = nextSender === RoomMemberRole.BUYER ? "buyer" : "seller";
  return MOVES[lastNegotiation?.state ?? INITIATED]?.[side] ?? [];
}

export const canMoveToNegotiationState = ({ nextState, ...turn }: Turn & { nextState: NegotiationState }) =>
  getPossibleNegotiationNextStates(turn).includes(nextState);

/** A missing amount matches any amount. */
export const areNegotiationsEqual = (first: NegotiationInfo, second: NegotiationInfo): boolean =>
  first.state === second.state && (!first.value || !second.value || first.value === second.value);
