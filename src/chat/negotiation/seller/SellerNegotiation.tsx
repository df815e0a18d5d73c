import { NegotiationState } from "src/chatsdk";
import { _ } from "src/core";
import { Button, Text } from "src/kit";
import { useNavigateToRejectOfferModal } from "src/navigation";
import { useChatSDK } from "../../client";
import { useFormattedPrice, useSendNegotiation } from "../../hooks";
import { PriceFeedback } from "../form/PriceFeedback";
import {
  Actions,
  LetsMeet,
  Line,
  PriceLabel,
  RejectedLabel,
  RejectedOffer,
  Summary,
  Title,
} from "../summary";
import { useAdPrice } from "../useAdPrice";
import { getPriceFeedbackSubtitleText, getPriceFeedbackTitleText } from "./feedbackTexts";

function RequestOffer() {
  const send = useSendNegotiation();
  return (
    <>
      <Summary title={_("No offer from buyer yet")} info={_("Request offer to close the deal fast!")} />
      <Button testID="requestOfferButton" onPress={() => send(NegotiationState.INITIATED)}>
        {_("Request offer")}
      </Button>
    </>
  );
}

function ConsiderOffer({ offer }: { offer: number }) {
  const send = useSendNegotiation();
  const openRejectOffer = useNavigateToRejectOfferModal();
  return (
    <>
      <PriceFeedback
        adPrice={useAdPrice()}
        activePrice={offer}
        getTitleText={getPriceFeedbackTitleText}
        getSubtitleText={getPriceFeedbackSubtitleText}
      />
      <Line>
        <Title>{_("Buyer's offer:")}</Title>
        <PriceLabel price={offer} />
      </Line>
      <Actions>
        <Button testID="goToRejectOffer" appearance="outline" onPress={() => openRejectOffer()}>
          {_("Ask for more")}
        </Button>
        <Button testID="acceptOffer" onPress={() => send(NegotiationState.ACCEPTED)}>
          {_("Let's go ahead")}
        </Button>
      </Actions>
    </>
  );
}

function CounterOffer({
  lastRejectedBid = 0,
  counterOffer,
}: {
  lastRejectedBid?: number;
  counterOffer: number;
}) {
  const rejectedOffer = useFormattedPrice(lastRejectedBid);
  return (
    <>
      {lastRejectedBid > 0 && (
        <Line>
          <Text category="p2">{_("Buyer's offer: {rejectedOffer}", { rejectedOffer })}</Text>
          <RejectedLabel />
        </Line>
      )}
      <Summary
        title={_("Your counter offer")}
        info={_("You asked for better offer, waiting for buyer's response")}
      >
        <PriceLabel price={counterOffer} faded />
      </Summary>
    </>
  );
}

export function SellerNegotiation() {
  const { state, value = 0, lastRejectedBid } = useChatSDK().useActiveRoomNegotiationInfo();
  switch (state) {
    case NegotiationState.INITIATED:
      return <RequestOffer />;
    case NegotiationState.BUYER_MADE_OFFER:
      return <ConsiderOffer offer={value} />;
    case NegotiationState.SELLER_MADE_OFFER:
      return <CounterOffer lastRejectedBid={lastRejectedBid} counterOffer={value} />;
    case NegotiationState.OFFER_REJECTED:
      return <RejectedOffer rejectedOfferPrice={value} />;
    case NegotiationState.ACCEPTED:
      return <LetsMeet currentOffer={value} />;
    default:
      // Only a newer chat service can report a state that this version does not know.
      return <Text>Not implemented</Text>;
  }
}
