/*
 * Turns ads, leads and search parameters into the flat parameters that events carry. Ads and leads
 * pass through rememberLast, which keeps the result for the latest record and reuses it while the
 * ID stays the same. Search parameters are converted anew on each call.
 */
import { BRANDING, EMPTY_ARRAY, EMPTY_OBJECT, Language } from "src/core";
import {
  AdExtraFieldsKeys,
  AdUtils,
  type CategoryField,
  type SearchParams,
  transformFormattedExtraFieldsWithOptions,
} from "src/domain";
import type { EventParameters, TrackedAd } from "../types";
import { getExtraFieldsData } from "./extraFields";
import { getLocationVariables } from "./hierarchies";

interface Identified {
  externalID?: string;
}

/** Several events in a row are mostly about the same record. */
function rememberLast<Entry extends Identified>(transform: (record: Entry) => EventParameters) {
  // Each wrapped transform has a slot of its own, so a lead does not displace an ad. The slot
  // holds one record: the IDs 1, 2, 1 run the transform three times.
  let last: { externalID: string | undefined; parameters: EventParameters } | null = null;
  return (record: Entry | null | undefined): EventParameters => {
    // A missing record leaves the remembered one in place.
    if (!record) {
      return EMPTY_OBJECT;
    }
    const { externalID } = record;
    // The check for null is needed when the first record has no ID: undefined equals undefined,
    // and last would still be null below.
    if (last?.externalID !== externalID || !last) {
      last = { externalID, parameters: transform(record) };
    }
    return last.parameters;
  };
}

function getMakeAndModel({ formattedExtraFields, extraFields }: TrackedAd): EventParameters {
  const { simpleFields } = transformFormattedExtraFieldsWithOptions(formattedExtraFields, {
    activeLanguage: Language.ENGLISH,
    primaryLanguage: BRANDING.primaryLanguage,
    isMergedIndexEnabled: BRANDING.enableMergedIndex,
  });
  // An empty formatted value also falls back to the raw extra field, because of ||.
  const read = (attribute: string) =>
    simpleFields.find((field) => field.attribute === attribute)?.formattedValue || extraFields?.[attribute];
  return { brand: read(AdExtraFieldsKeys.MAKE), model: read(AdExtraFieldsKeys.MODEL) };
}

/**
 * Later spreads win, so brand and model from getMakeAndModel replace equal keys from the extra
 * fields, even with undefined. An empty list of agents without an agency counts as "individual".
 */
export const transformAdForTracking = rememberLast(
  (ad: TrackedAd): EventParameters => ({
    ...getExtraFieldsData(ad.extraFields, EMPTY_ARRAY),
    ...getMakeAndModel(ad),
    ...getLocationVariables(ad.location),
    package_type: ad.product,
    categoryID: AdUtils.getLeafCategory(ad)?.id,
    ad_id: ad.externalID,
    ad_title: ad.title,
    number_of_photos: ad.photoCount,
    seller_ids: ad.userExternalID,
    seller_type: ad.agents?.length || ad.agency ? "business" : "individual",
    ad_source_id: ad.sourceID,
    ad_product: ad.product,
    skipUserLocationTracking: true,
  }),
);

interface TrackedLead extends Identified {
  ad?: Identified | null;
  name?: string | null;
  agencyID?: string | number;
  userExternalID?: string;
}

/**
 * Remembered by the lead's own externalID, not by that of its ad.
 */
export const transformLeadForTracking = rememberLast(
  ({ ad, name, agencyID, userExternalID }: TrackedLead): EventParameters => ({
    ad_id: ad?.externalID,
    user_name: name,
    agency_id: agencyID,
    user_id: userExternalID,
  }),
);

export function extractAgentPropertiesFromAd(
  ad: TrackedAd | null | undefined,
): Partial<Record<"agent_id" | "agent_name", string>> {
  // Only the first agent is reported; an ad with none gives an empty object, without undefined
  // keys.
  const agent = ad?.agents?.[0];
  return agent ? { agent_id: agent.externalID, agent_name: agent.name } : {};
}

/**
 * A missing page counts as 1, but 0 is kept. The spread fields and location come later and would
 * replace an equal key above them.
 */
export const transformSearchParamsForTracking = (
  { page, sortOption, category, freeTextQuery, extraFields, location }: SearchParams,
  fields: readonly CategoryField[],
): EventParameters => ({
  page_number: page ?? 1,
  sort_by: sortOption?.key,
  categoryID: category?.id,
  search_keyword: freeTextQuery,
  ...getExtraFieldsData(extraFields, fields),
  ...getLocationVariables(location?.hierarchy),
  skipUserLocationTracking: true,
});
