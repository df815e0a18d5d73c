import { openWhatsapp } from "src/ad/contact";
import { selectFreeAdUndertakingPhone } from "src/api";
import { _, useSelector } from "src/core";
import { Screen } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { FreeAdUndertakingPaymentHeader } from "../components/FreeAdUndertakingPaymentHeader";
import { PaymentWebView } from "../components/PaymentWebView";

/** The page's own address is a link to these, and has to load in the page. */
const BLOCKED_ROUTES = [
  MainRoutes.FREE_AD_UNDERTAKING_DEEP_LINK,
  MainRoutes.FREE_AD_UNDERTAKING_PAYMENT,
  MainRoutes.FREE_AD_UNDERTAKING,
];

const isWhatsappLink = (url: string) => url.includes("whatsapp") || url.includes("wa.me");

/** The site's page for the fee of an ad that was posted for free; the proof of payment goes by WhatsApp. */
export default function FreeAdUndertakingPayment() {
  const { ad } = useRouteParams(MainRoutes.FREE_AD_UNDERTAKING_PAYMENT);
  const navigation = useNavigation();
  const phoneNumber = useSelector(selectFreeAdUndertakingPhone);
  const sendProof = () => {
    void openWhatsapp(phoneNumber, _("Here is my payment proof"));
    navigation.goBack();
  };
  return (
    <Screen header={<FreeAdUndertakingPaymentHeader ad={ad} />}>
      <PaymentWebView
        path={`free-ad-undertaking/${ad.externalID}`}
        isLastAddress={isWhatsappLink}
        onLastAddress={sendProof}
        blockedRoutes={BLOCKED_ROUTES}
      />
    </Screen>
  );
}
