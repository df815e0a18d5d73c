import { _ } from "src/core";
import type { FeedbackTexts } from "../form/PriceFeedback";
import { PriceOfferType } from "../rating";

export const getPriceFeedbackTitleText: FeedbackTexts = ({ formattedMinimumPrice }) => ({
  [PriceOfferType.NULL]: _("Please input offer value"),
  [PriceOfferType.LOW]: _("Too low offer"),
  [PriceOfferType.UNDER_MINIMUM]: _("Offer should be more than {formattedMinimumPrice}", {
    formattedMinimumPrice,
  }),
  [PriceOfferType.GOOD]: _("Good offer"),
  [PriceOfferType.VERY_GOOD]: _("Very good offer!"),
  [PriceOfferType.HIGH]: _("Your offer is too high!"),
});

export const getPriceFeedbackSubtitleText: FeedbackTexts = ({ formattedMaximumPrice }) => ({
  [PriceOfferType.NULL]: _("Make offer to close the deal fast!"),
  [PriceOfferType.GOOD]: _("More chances of seller’s response."),
  [PriceOfferType.VERY_GOOD]: _("High chances of seller’s reply."),
  [PriceOfferType.HIGH]: _("Your offer should be less than {formattedMaximumPrice}", {
    formattedMaximumPrice,
  }),
});
