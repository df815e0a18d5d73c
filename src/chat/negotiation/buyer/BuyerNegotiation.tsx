import { useState } from "react";
import { NegotiationState } from "src/chatsdk";
import { _ } from "src/core";
import { Button } from "src/kit";
import { useChatSDK } from "../../client";
import { useSendNegotiation } from "../../hooks";
import { MakeOfferForm } from "../form/MakeOfferForm";
import { Actions, LetsMeet, PriceLabel, RejectedOffer, Summary } from "../summary";
import { getPriceFeedbackSubtitleText, getPriceFeedbackTitleText } from "./feedbackTexts";

interface OfferProps {
  currentOffer: number;
}

function MakeOffer({ onSubmitCallback }: { onSubmitCallback?: () => void }) {
  const send = useSendNegotiation();
  return (
    <MakeOfferForm
      getTitleText={getPriceFeedbackTitleText}
      getSubtitleText={getPriceFeedbackSubtitleText}
      onSubmit={(amount) => {
        send(NegotiationState.BUYER_MADE_OFFER, amount);
        onSubmitCallback?.();
      }}
    />
  );
}

function EditOffer({ currentOffer }: OfferProps) {
  const [isEditing, setIsEditing] = useState(false);
  if (isEditing) {
    return <MakeOffer onSubmitCallback={() => setIsEditing(false)} />;
  }
  return (
    <>
      <Summary title={_("Your offer:")} info={_("Waiting for seller's response")}>
        <PriceLabel price={currentOffer} />
      </Summary>
      <Button testID="editOfferButton" appearance="outline" onPress={() => setIsEditing(true)}>
        {_("Edit offer")}
      </Button>
    </>
  );
}

function ConsiderOffer({ currentOffer }: OfferProps) {
  const send = useSendNegotiation();
  const [showsForm, setShowsForm] = useState(false);
  if (showsForm) {
    return <MakeOffer />;
  }
  return (
    <>
      <Summary title={_("Seller's counter offer:")} info={_("Seller waiting for your response")}>
        <PriceLabel price={currentOffer} />
      </Summary>
      <Actions>
        <Button testID="makeNewOfferButton" appearance="outline" onPress={() => setShowsForm(true)}>
          {_("Make new offer")}
        </Button>
        <Button testID="acceptOfferButton" onPress={() => send(NegotiationState.ACCEPTED)}>
          {_("Let's go ahead")}
        </Button>
      </Actions>
    </>
  );
}

function OwnRejectedOffer({ currentOffer }: OfferProps) {
  const [showsForm, setShowsForm] = useState(false);
  if (showsForm) {
    return <MakeOffer />;
  }
  return (
    <>
      <RejectedOffer
        rejectedOfferPrice={currentOffer}
        title={_("Your offer")}
        info={_("Seller waiting for your new offer")}
      />
      <Button testID="goToMakeOffer" appearance="outline" onPress={() => setShowsForm(true)}>
        {_("Make new offer")}
      </Button>
    </>
  );
}

export function BuyerNegotiation() {
  const { state, value = 0 } = useChatSDK().useActiveRoomNegotiationInfo();
  switch (state) {
    case NegotiationState.BUYER_MADE_OFFER:
      return <EditOffer currentOffer={value} />;
    case NegotiationState.SELLER_MADE_OFFER:
      return <ConsiderOffer currentOffer={value} />;
    case NegotiationState.OFFER_REJECTED:
      return <OwnRejectedOffer currentOffer={value} />;
    case NegotiationState.ACCEPTED:
      return <LetsMeet currentOffer={value} />;
    default:
      return <MakeOffer />;
  }
}
