import { NegotiationState } from "src/chatsdk";
import { _ } from "src/core";

/** The words of the moves that name no price. */
const messageText = (): Partial<Record<NegotiationState, string>> => ({
  [NegotiationState.INITIATED]: _("Please make an offer first to close the deal faster to buy this product."),
  [NegotiationState.OFFER_REJECTED]: _(
    "Sorry I cannot sell the item at this price. Please give me a better offer.",
  ),
  [NegotiationState.ACCEPTED]: _("I accept your offer. Let's move towards the final deal"),
});

export const getMessageText = (state: NegotiationState) => messageText()[state];

/** Whose offer a message is about: an answer is about the other side's. */
export function getInfoBoxText(
  state: NegotiationState,
  isMessageFromUser: boolean,
  isUserSeller: boolean,
): string {
  const isAnswer = state === NegotiationState.ACCEPTED || state === NegotiationState.OFFER_REJECTED;
  if (isMessageFromUser !== isAnswer) {
    return _("Your offer");
  }
  const isBuyers =
    state === NegotiationState.BUYER_MADE_OFFER ||
    state === NegotiationState.OFFER_REJECTED ||
    (state === NegotiationState.ACCEPTED && isUserSeller);
  return isBuyers ? _("Buyer's offer") : _("Seller's offer");
}

export const getVerdictText = (state: NegotiationState): string =>
  state === NegotiationState.ACCEPTED ? _("accepted") : _("rejected");

/** What the inbox says of a move; an offer's price follows it there. */
export const getLastMessageText = (state: NegotiationState, isLastMessageFromUser: boolean): string =>
  getMessageText(state) ?? getInfoBoxText(state, isLastMessageFromUser, false);
