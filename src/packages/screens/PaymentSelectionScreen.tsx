import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { _, isPaymentSuccessLink } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { LinkingUtils, MainRoutes, useRouteParams } from "src/navigation";
import { createScreenTrackingEvent, EventName, PageType, useTrackEvent } from "src/tracking";
import { handlePaymentSuccessAction } from "../actions";
import { PaymentWebView } from "../components/PaymentWebView";

const VIEW_EVENT = { event: EventName.PAGE_VIEW, parameters: { page_type: PageType.PAYMENT } };
const SUCCESS_EVENT = createScreenTrackingEvent(PageType.PAYMENT, EventName.PACKAGES_PAYMENT_SUCCESS);

const readOutcome = (url: string) => isPaymentSuccessLink(LinkingUtils.removeLanguageFromURL(url));

/** The site takes the payment; the app only recognises the address at which it ends. */
export default function PaymentSelectionScreen() {
  const { orderExternalID, ad } = useRouteParams(MainRoutes.PAYMENT_SELECTION);
  const dispatch = useDispatch();
  const trackView = useTrackEvent(VIEW_EVENT);
  const trackSuccess = useTrackEvent(SUCCESS_EVENT);
  useEffect(() => trackView({ order_id: orderExternalID }), [trackView, orderExternalID]);
  const finish = (url: string) => {
    trackSuccess({ order_id: orderExternalID });
    dispatch(handlePaymentSuccessAction(readOutcome(url).status, ad, orderExternalID));
  };
  return (
    <Screen header={<BackHeader title={_("Payment selection")} />}>
      <PaymentWebView
        key={orderExternalID}
        path={orderExternalID}
        isLastAddress={(url) => readOutcome(url).isValid}
        onLastAddress={finish}
      />
    </Screen>
  );
}
