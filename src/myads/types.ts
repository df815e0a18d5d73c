import type { MyAdsRequest } from "src/api";
import type { Resource } from "src/core";
import type { Ad, AdModerationDetails, Category, FullAd, Page, UserDetails } from "src/domain";
import type { MainRoutes, MainTabRoutes, ModalRoutes } from "src/navigation/constants";

/** The pages loaded so far, in one. */
interface OwnAdsPage extends Page<FullAd> {
  countByState?: Record<string, number>;
}

export type MyAdsFilterValues = {
  /** A `MyAdsStatus`, or whatever a link named. */
  adStatus?: string | null;
  category?: Category | null;
  freeTextSearch?: string | null;
};

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.MY_ADS]: { data: OwnAdsPage; params: MyAdsRequest };
    [Resource.BUYER_USERS]: { data: readonly UserDetails[]; params: { externalIDs: readonly string[] } };
    [Resource.AD_MODERATION_DETAILS]: {
      data: AdModerationDetails;
      params: { adExternalID: string; userExternalID: string };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    /** A link's filter, such as "status_eq_active,q_eq_bike". */
    [MainTabRoutes.MY_ADS]: { filter?: string | null };
    [MainRoutes.MARK_AS_SOLD]: { ad: Ad };
    /** The place that was typed last outlives the modal: it closes before the sale is recorded, which may fail. */
    [ModalRoutes.SOLD_OUTSIDE]: { ad: Ad; place: string; onPlaceChosen: (place: string) => void };
    [ModalRoutes.LEARN_MORE]: { ad: Ad };
  }
}
