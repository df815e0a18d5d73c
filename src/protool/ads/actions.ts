import { DraftAdActions } from "src/posting/actions";

const ADS_CHANGED = "AGENCYADS/CHANGED";

/** Tells the business tool that one of its ads was posted or promoted. */
export const agencyAdsChanged = () => ({ type: ADS_CHANGED });

/** After any of these, what the business tool holds about ads is out of date. */
export const AD_CHANGES = [ADS_CHANGED, DraftAdActions.POST_SUCCESS];
