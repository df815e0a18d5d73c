export { getIsMessageOffer, NegotiationMessage } from "./NegotiationMessage";
