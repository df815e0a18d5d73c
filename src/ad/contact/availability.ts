import { useMemo } from "react";
import { type CTAButtonConfig, useAgencyCTAButtonsConfig, useCTAButtonsConfig } from "src/api/settings";
import {
  AdContactInfoRole,
  AdUtils,
  CTAKey,
  FeaturedBusinessRole,
  hasRole,
  type ReadableAd,
} from "src/domain";
import { useCanActiveUserEditAd, useIsChatSuspended } from "src/session";

interface ContactAvailability {
  isChatAvailable: boolean;
  isPhoneAvailable: boolean;
  isSMSAvailable: boolean;
  isDeliveryAvailable: boolean;
  isWhatsAppAvailable: boolean;
}

export const MOST_BUTTONS = 3;

function computeAvailability(
  ad: ReadableAd | null | undefined,
  isChatSuspended: boolean,
): ContactAvailability {
  const allows = (role: AdContactInfoRole) => hasRole(ad?.contactInfo, role);
  const isExternal = hasRole(ad?.agency, FeaturedBusinessRole.MANAGED_BY_EXTERNAL_SOURCE);
  const agentsUseWhatsApp = hasRole(ad?.agency, FeaturedBusinessRole.ALLOW_AGENTS_WHATSAPP_NUMBER);
  const isPhoneAvailable = allows(AdContactInfoRole.PHONE);
  const isWhatsAppAvailable =
    allows(AdContactInfoRole.WHATSAPP) && (isExternal || (agentsUseWhatsApp && isPhoneAvailable));
  return {
    isPhoneAvailable,
    isWhatsAppAvailable,
    isChatAvailable: allows(AdContactInfoRole.CHAT) && !isExternal && !isChatSuspended,
    isDeliveryAvailable: AdUtils.isDeliverable(ad),
    isSMSAvailable:
      isPhoneAvailable &&
      !allows(AdContactInfoRole.SHORT_NUMBER) &&
      !(isWhatsAppAvailable && agentsUseWhatsApp),
  };
}

/** The ways in which the viewer can reach the seller; none for those who look after the ad. */
export function useAvailableContactAction(ad?: ReadableAd | null): ContactAvailability {
  const canEdit = useCanActiveUserEditAd(ad);
  const isChatSuspended = useIsChatSuspended();
  return useMemo(
    () => computeAvailability(canEdit ? null : ad, isChatSuspended),
    [ad, canEdit, isChatSuspended],
  );
}

/** The edition's order of buttons for this ad. */
export function useButtonsConfig(ad: ReadableAd): readonly CTAButtonConfig[] {
  const usual = useCTAButtonsConfig();
  const ofAgencies = useAgencyCTAButtonsConfig();
  return hasRole(ad.agency, FeaturedBusinessRole.ALLOW_AGENTS_WHATSAPP_NUMBER) ? ofAgencies : usual;
}

/** The buttons that the ad offers, in the edition's order. */
export function keepOffered(
  config: readonly CTAButtonConfig[],
  ways: ContactAvailability,
  withDelivery: boolean,
): CTAButtonConfig[] {
  const isOffered: Record<CTAKey, boolean> = {
    [CTAKey.CALL]: ways.isPhoneAvailable,
    [CTAKey.SMS]: ways.isSMSAvailable,
    [CTAKey.CHAT]: ways.isChatAvailable,
    [CTAKey.WHATSAPP]: ways.isWhatsAppAvailable,
    [CTAKey.BUY_WITH_DELIVERY]: withDelivery,
  };
  return config.filter(({ key }) => isOffered[key]);
}

export const isDeliveryOnly = (ways: ContactAvailability): boolean =>
  ways.isDeliveryAvailable &&
  !(ways.isChatAvailable || ways.isSMSAvailable || ways.isPhoneAvailable || ways.isWhatsAppAvailable);

/** The buttons of the ad page's bar. Where there is no room for all, buying with delivery keeps its place. */
export function chooseBarButtons(
  config: readonly CTAButtonConfig[],
  ways: ContactAvailability,
  hasActiveOrder: boolean,
): CTAButtonConfig[] {
  if (isDeliveryOnly(ways)) {
    return keepOffered(config, ways, true).map((button) => ({ ...button, appearance: "filled" }));
  }
  const offered = keepOffered(config, ways, ways.isDeliveryAvailable && !hasActiveOrder);
  const delivery = offered.find(({ key }) => key === CTAKey.BUY_WITH_DELIVERY);
  if (!delivery || offered.length <= MOST_BUTTONS) {
    return offered.slice(0, MOST_BUTTONS);
  }
  const others = offered
    .filter((button) => button !== delivery)
    .sort((first, second) => first.priorityWithDelivery - second.priorityWithDelivery);
  return [...others.slice(0, MOST_BUTTONS - 1), delivery];
}
