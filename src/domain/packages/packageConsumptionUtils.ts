/*
 * Maps the detailed state of an ad to the short text shown for it. Several states share one text,
 * so the text cannot be turned back into a state.
 */
import type { Translator } from "src/core";
import { AdVirtualState } from "../constants";

export const PackageConsumptionUtils = {
  /** The state of an ad on which a bought package was used. */
  getStateDisplayValue(i18n: Translator, virtualState: AdVirtualState | null | undefined): string {
    switch (virtualState) {
      case AdVirtualState.ELITE:
        return i18n._("Elite");
      case AdVirtualState.FEATURED:
        return i18n._("Featured");
      case AdVirtualState.ACTIVE:
        return i18n._("Active");
      // Both states read the same to the user.
      case AdVirtualState.EXPIRED:
      case AdVirtualState.OUTDATED:
        return i18n._("Expired");
      case AdVirtualState.DISABLED:
        return i18n._("Disabled");
      case AdVirtualState.MODERATION_SOFT_REJECT:
      case AdVirtualState.MODERATION_HARD_REJECT:
        return i18n._("Rejected");
      case AdVirtualState.LIMITED:
        return i18n._("Not posted");
      // Waiting for moderation and waiting for a promotion are not told apart.
      case AdVirtualState.MODERATION_PENDING:
      case AdVirtualState.FEATURED_PENDING:
      case AdVirtualState.ELITE_PENDING:
        return i18n._("Pending");
      case AdVirtualState.SOLD:
        return i18n._("Sold");
      // Null, undefined and states without a case give an empty string.
      default:
        return "";
    }
  },
};
