/*
 * Prepares a draft's delivery details for the form and names delivery providers in the user's
 * language.
 */
import type { Translator } from "src/core";
import { DeliveryProvider } from "../constants";
import type { DraftDeliveryInformation } from "../types";

export const DeliveryInfoUtils = {
  // Spreading null or undefined gives an empty object, so the form gets a new object even without
  // stored details.
  mapDraftAdDeliveryInfoToFormValues: (
    information: DraftDeliveryInformation | null | undefined,
  ): DraftDeliveryInformation => ({ ...information }),

  getProviderName(provider: DeliveryProvider | null | undefined, i18n: Translator): string {
    switch (provider) {
      case DeliveryProvider.KIVO_DELIVERY:
        return i18n._("KIVO Move");
      case DeliveryProvider.MMO:
        return i18n._("MMO");
      case DeliveryProvider.SELF_DELIVERY:
        return i18n._("Self-Delivery");
      case DeliveryProvider.OPEX:
        return i18n._("OPEX Delivery");
      // An absent or unlisted provider has an empty name.
      default:
        return "";
    }
  },
};
