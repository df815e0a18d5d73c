import {
  useDeliveryConfig,
  useDeliveryMoreInfoURL,
  useRejectedAdHelpLink,
  useTermsAndConditionsConfig,
} from "src/api/settings";
import { _ } from "src/core";
import { MainRoutes } from "../constants";
import { useOpener } from "./useOpener";

const useWebPage = (title: string, url?: string) => useOpener(MainRoutes.WEB_VIEW, () => ({ title, url }));

export const useNavigateToKnowMoreAboutDelivery = () => useWebPage(_("Know more"), useDeliveryMoreInfoURL());

export const useNavigateToDeliveryTerms = () =>
  useWebPage(_("Help"), useTermsAndConditionsConfig()?.deliveryTermsLink);

export const useNavigateToDeliveryPricing = () =>
  useWebPage(_("Delivery pricing"), useDeliveryConfig().deliveryPricingURL);

export const useNavigateToTermsAndConditions = () =>
  useWebPage(_("Help"), useTermsAndConditionsConfig()?.termsAndConditionsLink);

export const useNavigateToHelpCenter = () =>
  useWebPage(_("Help"), useTermsAndConditionsConfig()?.helpCenterLink);

export const useNavigateToSubmitRequest = () =>
  useWebPage(_("Submit request"), useTermsAndConditionsConfig()?.submitRequestLink);

export function useNavigateToPrivacyPolicy() {
  const terms = useTermsAndConditionsConfig();
  return useWebPage(_("Privacy Policy"), terms?.privacyPolicyLink || terms?.termsAndConditionsLink);
}

export const useNavigateToRejectedAdHelp = () => useWebPage(_("Help"), useRejectedAdHelpLink());
