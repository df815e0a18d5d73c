import { createResourceActions } from "src/api";
import { AdClosingReason, DraftFiltersType } from "src/core";
import type { Ad, SoldType } from "src/domain";
import { setAppliedFilters } from "src/filters/drafts/actions";
import type { MyAdsFilterValues } from "./types";

export const MyAdsActions = Object.freeze({
  ...createResourceActions("MYADS"),
  CLOSE: "MYADS/CLOSE/INIT",
  CLOSE_START: "MYADS/CLOSE/START",
  CLOSE_SUCCESS: "MYADS/CLOSE/SUCCESS",
} as const);
export const BuyerUsersActions = createResourceActions("BUYERUSERS");
export const AdModerationDetailsActions = createResourceActions("ADMODERATIONDETAILS");

export type CloseAdAction = {
  type: typeof MyAdsActions.CLOSE;
  ad: Ad;
  reason: AdClosingReason;
  buyerUserExternalID?: string | null;
  soldType?: SoldType;
  /** Where it was sold, as the seller typed it. */
  soldInfo?: string;
};

export type AdClosedAction = {
  type: typeof MyAdsActions.CLOSE_SUCCESS;
  adExternalID: string;
  reason: AdClosingReason;
};

export const deleteAdAction = (ad: Ad): CloseAdAction => ({
  type: MyAdsActions.CLOSE,
  ad,
  reason: AdClosingReason.DELETE,
});

export const deactivateAdAction = (ad: Ad): CloseAdAction => ({
  type: MyAdsActions.CLOSE,
  ad,
  reason: AdClosingReason.DEACTIVATE,
});

export const markAdAsSoldAction = (
  ad: Ad,
  buyerUserExternalID: string | null,
  soldType: SoldType,
  soldInfo?: string,
): CloseAdAction => ({
  type: MyAdsActions.CLOSE,
  ad,
  reason: AdClosingReason.SOLD,
  buyerUserExternalID,
  soldType,
  soldInfo,
});

export const setMyAdsFilters = (filters: MyAdsFilterValues) =>
  setAppliedFilters(DraftFiltersType.MY_ADS, filters);
