import type { ContactInfo, AdMetrics as MetricsByAd, RelatedAdsRequest } from "src/api";
import type { AdDetailsBackAction, Resource, SellerProfileFormat } from "src/core";
import type {
  Ad,
  AdProductCreditCost,
  ChoiceType,
  Coordinates,
  FeaturedBusiness,
  FormattedExtraField,
  FullAd,
  LiteAd,
  Location,
  Order,
  UserDetails,
} from "src/domain";
import type { GalleryPhoto } from "src/generic/images";
import type { MainRoutes, ModalRoutes, PhotoAndVideosRoutes } from "src/navigation/constants";
import type { SerializedFilterCollection } from "src/search/engine";
import type { EventParameters } from "src/tracking/types";
import type { ContactActionType } from "./constants";

export type SellerProfile = UserDetails;
export type AgencyProfile = FeaturedBusiness;
export type AdMetrics = MetricsByAd[string];

/** The wish to reach the seller of an ad. */
export type ContactAction = {
  type: ContactActionType;
  /** Where on which screen it was asked for. */
  pageParams: EventParameters;
  ad: Pick<Ad, "externalID" | "userExternalID">;
};

/** One search for ads like the one on a page. */
export interface RelatedAdsOption extends RelatedAdsRequest {
  filters: SerializedFilterCollection;
  /** The ad on the page. */
  adExternalID: string;
}

interface AdReport {
  /** The backend's number of the ad, not its external identifier. */
  adID: number;
  reportAdTemplate: { issue: string; description: string; userID: string };
}

/** A value of a multiple-choice field, or the heading of a group of them. */
export interface ChoiceEntry {
  label: string;
  slug?: string | null;
  choiceType: ChoiceType;
}

interface OfUser {
  userExternalID?: string | null;
}

interface ProfileRoute {
  title?: string;
  /** The place that a link narrowed the profile's ads to. */
  location?: Location | null;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AD]: { data: FullAd; params: { externalID: string } };
    [Resource.AD_CONTACT_INFO]: { data: ContactInfo; params: { externalID: string } };
    [Resource.AD_METRICS]: { data: MetricsByAd; params: { adExternalIDs: readonly string[] } };
    [Resource.RELATED_ADS]: { data: readonly (readonly LiteAd[])[]; params: readonly RelatedAdsOption[] };
    [Resource.REPORT_AD]: { data: null; creation: AdReport };
    [Resource.FAVORITES]: { data: readonly LiteAd[]; params: OfUser };
    [Resource.LOCAL_HIDDEN_ADS]: {
      data: readonly string[];
      params: OfUser;
      creation: OfUser & { adExternalID: string };
    };
    [Resource.SELLER_PROFILE]: {
      data: SellerProfile;
      params: { externalID: string; format?: SellerProfileFormat };
    };
    [Resource.AGENCY_PROFILE]: { data: AgencyProfile; params: { externalID: string } };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.AD_DETAILS_SEARCH]: { ad: Ad; backAction?: AdDetailsBackAction };
    [MainRoutes.AD_DETAILS_DEEPLINKING]: {
      adExternalID: string;
      pageType?: string;
      backAction?: AdDetailsBackAction;
    };
    [MainRoutes.AD_DETAILS_OWNER_VIEW]: { ad: Ad; backAction?: AdDetailsBackAction };
    [MainRoutes.PREVIEW_AD]: {
      ad: Ad;
      backAction?: AdDetailsBackAction;
      /** The purchase of which a unit was just applied to the ad. */
      order?: Order;
      /** What was just paid for the ad with credits. */
      adProductCreditCosts?: readonly AdProductCreditCost[];
      /** The balance before they were paid. */
      creditsBefore?: number;
    };
    [MainRoutes.GRID_GALLERY_SCREEN]: {
      ad: Ad;
      screen?: (typeof PhotoAndVideosRoutes)[keyof typeof PhotoAndVideosRoutes];
    };
    [MainRoutes.MAP]: { location?: Coordinates | null; radius?: number; title?: string };
    [MainRoutes.SELLER_PROFILE]: ProfileRoute & { externalID: string; hideOptions?: boolean };
    [MainRoutes.AGENCY_PROFILE]: ProfileRoute & { agencyExternalID: string };
    [MainRoutes.SELLER_PROFILE_DEEPLINK]: { externalID: string; locationSlug?: string };
    [MainRoutes.AGENCY_PROFILE_DEEPLINK]: { agencyExternalID: string; locationSlug?: string };
    [ModalRoutes.REPORT_AD_FORM]: { ad: Ad };
    [ModalRoutes.AD_DESCRIPTION_SECTION]: { ad: Ad };
    [ModalRoutes.AD_DETAILS_SECTION]: { fields: readonly FormattedExtraField<string>[] };
    [ModalRoutes.AD_MULTIPLE_ENUM_FIELDS_SECTION]: { fields: readonly ChoiceEntry[]; title: string };
    [ModalRoutes.AD_GALLERY_MODAL]: { ad: Ad; images: readonly GalleryPhoto[]; selectedImageIndex: number };
  }
}
