import { _ } from "src/core";
import type { FeedbackTexts } from "../form/PriceFeedback";
import { PriceOfferType } from "../rating";

export const getPriceFeedbackTitleText: FeedbackTexts = () => ({
  [PriceOfferType.NULL]: _("Low offer"),
  [PriceOfferType.LOW]: _("Low offer"),
  [PriceOfferType.GOOD]: _("Good offer received!"),
  [PriceOfferType.VERY_GOOD]: _("Very good offer received!"),
  [PriceOfferType.HIGH]: _("Very good offer received!"),
});

export const getPriceFeedbackSubtitleText: FeedbackTexts = () =>
  Object.fromEntries(Object.values(PriceOfferType).map((rating) => [rating, _("Respond quickly")]));
