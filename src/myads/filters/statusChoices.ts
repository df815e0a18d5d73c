import { _, MyAdsStatus } from "src/core";

/** In the order of the picker. */
const labels = () =>
  new Map<string, string>([
    [MyAdsStatus.VIEW_ALL, _("All Ads")],
    [MyAdsStatus.ACTIVE_ADS, _("Active Ads")],
    [MyAdsStatus.INACTIVE_ADS, _("Inactive Ads")],
    [MyAdsStatus.PENDING_ADS, _("Pending Ads")],
    [MyAdsStatus.MODERATED_ADS, _("Moderated Ads")],
    [MyAdsStatus.LIMITED, _("Limited Ads")],
    [MyAdsStatus.ELITE, _("Elite Ads")],
    [MyAdsStatus.FEATURED, _("Featured Ads")],
  ]);

export const getAdStatusDisplayValue = (status: string | null | undefined): string =>
  labels().get(status ?? "") ?? "";

export const createAdStatusChoices = (isEliteEnabled: boolean) =>
  [...labels()]
    .map(([value, label], id) => ({ id, displayPriority: id, label, value }))
    .filter(({ value }) => isEliteEnabled || value !== MyAdsStatus.ELITE);
