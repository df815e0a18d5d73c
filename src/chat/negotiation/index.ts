export { Negotiation } from "./Negotiation";
export { getIsMessageOffer, NegotiationMessage } from "./NegotiationMessage";
export { RejectOffer } from "./seller/RejectOffer";
