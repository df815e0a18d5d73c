import type { ResourceState } from "src/api";
import type { PostAdRefererAction, Resource } from "src/core";
import type {
  Ad,
  AdContactInfo,
  AdLimit,
  DraftAd,
  DraftAdDTO,
  DraftDeliveryInformation,
  ExtraFieldValue,
  PickerImage,
} from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { PostAdFlowType } from "src/tracking/constants";
import type { TrackedEvent } from "src/tracking/types";
import type { FlowStatus, FreeAdUndertakingActions } from "./constants";

interface Flow {
  readonly flowStatus?: FlowStatus | null;
}

export type DraftAdState = ResourceState<DraftAd, { externalID: string }> & Flow;

type Members<Prefix extends string, Record> = {
  [Key in keyof Record & string as `${Prefix}.${Key}`]: Record[Key];
};

/** What can be written into the draft, by key: one of its members, or a member of one of its records. */
export type DraftValues = Required<Omit<DraftAd, "extraFields" | "deliveryInformation">> &
  Pick<DraftAd, "deliveryInformation"> &
  Members<"contactInfo", Partial<AdContactInfo>> &
  Members<"deliveryInformation", Required<DraftDeliveryInformation>> &
  Record<`extraFields.${string}`, ExtraFieldValue | undefined>;

export type DraftKey = keyof DraftValues;

export interface SizedImage extends PickerImage {
  width: number;
  height: number;
}

export type EditAdParams = { externalID: string; flowType?: PostAdFlowType };

export type SellSuccessParams = { ad: Ad; referer: PostAdRefererAction };

export interface FreeAdUndertakingMessage {
  type: FreeAdUndertakingActions;
  ad: Ad;
}

export interface PreviewAdMessage {
  ad: Ad;
  event: TrackedEvent;
  referer?: PostAdRefererAction;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.DRAFT_AD]: { data: DraftAd; params: { externalID: string }; creation: DraftAdDTO; state: Flow };
    [Resource.AD_LIMITS]: {
      data: readonly AdLimit[];
      params: { userExternalID: string | undefined; categoryExternalIDs?: readonly string[] };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CREATE_AD_FORM]: { categoryID: number };
    [MainRoutes.EDIT_AD_FORM]: Partial<EditAdParams>;
    [MainRoutes.EDIT_AD_DEEPLINKING]: { externalID: string };
    [MainRoutes.SELL_SUCCESS_BUY_PACKAGES]: SellSuccessParams;
    [MainRoutes.SELL_SUCCESS_APPLY_PACKAGES]: SellSuccessParams;
  }
}
