import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { type Ad, type FeaturedBusiness, FeaturedBusinessRole } from "src/domain";
import { selectIsUserProAdmin } from "src/session";

export const selectUserAgencies = createResourceSelector(Resource.USER_AGENCIES, EMPTY_ARRAY);

/** Somebody may belong to several agencies, but the app only ever uses the first. */
export const selectUserAgency = (state: RootState): FeaturedBusiness | undefined =>
  selectUserAgencies(state)[0];

export const selectUserAgencyShortNumber = (state: RootState): string | null =>
  selectUserAgency(state)?.shortNumber ?? null;

export const selectUserAgencyAllowsWhatsapp = (state: RootState): boolean =>
  selectUserAgency(state)?.roles?.includes(FeaturedBusinessRole.ALLOW_AGENTS_WHATSAPP_NUMBER) ?? false;

/** An admin manages all ads of the agency, whoever posted them. */
export const selectManagesAd = (state: RootState, { agency }: Ad): boolean =>
  selectIsUserProAdmin(state) &&
  Boolean(agency) &&
  agency?.externalID === selectUserAgency(state)?.externalID;
