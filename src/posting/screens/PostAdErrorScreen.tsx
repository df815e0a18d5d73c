import { useEffect } from "react";
import { _, useSelector } from "src/core";
import { EventName, EventParamName, useTrackEventOnce } from "src/tracking";
import { FinalErrorCard, RetryAdSubmission } from "../components/errorCards";
import { IN_FORM_BODY, UpsertAdError } from "../constants";
import { useDraftAdValue } from "../hooks";
import { selectUpsertAdError } from "../selectors";
import { isUpsertAdErrorRetryable } from "../upsertErrors";

const failureEvent = {
  event: EventName.AD_FAILED,
  parameters: { ...IN_FORM_BODY, name: EventParamName.PUBLISH_FAIL, value: "backend_error" },
};

function describe(error: UpsertAdError): string {
  switch (error) {
    case UpsertAdError.INVALID_STATUS:
      return _("You cannot edit this ad! This can happen if your ad was prohibited in the meantime.");
    case UpsertAdError.INVALID_STATE:
      return _("Limit cannot be consumed for a rejected ad!");
    case UpsertAdError.INVALID_MAKE:
      return _("This brand is no longer on the list. A car's brand can't be changed once it is posted.");
    case UpsertAdError.INVALID_PICKUP_ADDRESS:
      return _("The pickup address is no longer available. Please choose another one.");
    case UpsertAdError.PRODUCT_EXPIRED:
      return _("Product purchase has expired!");
    case UpsertAdError.PRODUCT_CONSUMED:
      return _("Product has already been consumed!");
    default:
      return _("Oops! Something is wrong but we're on it.");
  }
}

export default function PostAdErrorScreen() {
  const categoryID = useDraftAdValue("category")?.id;
  const trackFailure = useTrackEventOnce(failureEvent);
  useEffect(() => trackFailure({ categoryID }), [trackFailure, categoryID]);
  const error = useSelector(selectUpsertAdError);
  return isUpsertAdErrorRetryable(error) ? (
    <RetryAdSubmission />
  ) : (
    <FinalErrorCard message={describe(error)} buttonText={_("Go back")} />
  );
}
