import type { MyAdsStatus, Resource } from "src/core";
import type { Category, FullAd, Location, Page } from "src/domain";
import type { DateRange } from "src/filters/drafts/types";
import type { MainRoutes } from "src/navigation/constants";

interface AgencyAdsPage extends Omit<Page<FullAd>, "results"> {
  results: readonly FullAd[];
}

export type AgencyAdsFilters = {
  freeTextQuery?: string | null;
  category?: Category | null;
  location?: Location | null;
  adStatus?: MyAdsStatus | null;
  product?: readonly string[] | null;
  publishedAt?: DateRange | null;
  agentExternalID?: string | null;
  agentCode?: string | null;
  phoneNumber?: string | null;
  adExternalID?: string | null;
};

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AGENCY_ADS]: {
      data: AgencyAdsPage;
      params: { agencyExternalID: string; nextPageURL?: string };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.PROTOOL_AD_DETAILS]: { ad: FullAd };
  }
}
