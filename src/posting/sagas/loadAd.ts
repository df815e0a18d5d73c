import { API, selectAPI } from "src/api";
import type { AppSettings } from "src/api/settings";
import { selectSortedCategoriesFieldsGroupedByCategory } from "src/categories/selectors";
import { _, ErrorTracker, isNotFound, SagaContextKeys, select } from "src/core";
import {
  AdExtraFieldsKeys,
  CategoryConstants,
  type DraftAd,
  type FullAd,
  type Location,
  type RenderingConditions,
  transformFullAdForDraftAd,
  withoutHiddenDefaults,
} from "src/domain";
import { lookUpLocation } from "src/locations";
import { alerts } from "src/platform/alerts";
import { selectIsUserAgent } from "src/session";
import { all, call, getContext, type SagaGenerator } from "typed-redux-saga";
import { takeOffered } from "../offeredValues";
import { selectDraftAdFromFullAd } from "../selectors";

export interface LoadedAd {
  draft: DraftAd;
  ad: FullAd;
}

export type LoadFailure = "gone" | "unreachable";

/** An ad names its place only. Without the place's roles the form would take the ad's delivery away. */
function* fetchFullLocation(location: Location | undefined): SagaGenerator<Location | undefined> {
  return (location && (yield* lookUpLocation(location.externalID))) ?? location;
}

/** Only agents' ads have numbers of their own. All others show the account's, which the draft leaves out. */
export function* fetchOwnNumber(externalID: string): SagaGenerator<string | undefined> {
  if (!(yield* select(selectIsUserAgent))) {
    return undefined;
  }
  const api = yield* selectAPI(API.KORDA);
  const { mobile } = yield* call([api, api.adContactInfo], { externalID });
  return mobile ?? "";
}

const { PRICE_TYPE, SECONDARY_PRICE } = AdExtraFieldsKeys;
const GO_WITH_PRICE: readonly string[] = [PRICE_TYPE, SECONDARY_PRICE];

/**
 * Leaves out what is left of fields and choices that the ad's category no longer has: no form shows it, and the marketplace
 * refuses it. What no category has a field for is the marketplace's own, such as the mark of a pledge.
 */
function* withoutFormerValues({ category, extraFields, ...draft }: DraftAd): SagaGenerator<DraftAd> {
  const groups = yield* select(selectSortedCategoriesFieldsGroupedByCategory);
  const { [CategoryConstants.ALL_CATEGORIES_ID]: shared = [], [category?.id ?? 0]: own = [] } = groups;
  const known = new Set(Object.values(groups).flatMap((group) => group.map(({ attribute }) => attribute)));
  const fields = [...shared, ...own];
  const values = extraFields ?? {};
  const kept = Object.entries(values).flatMap(([attribute, value = null]) => {
    const field = fields.find((one) => one.attribute === attribute);
    const isFormer = !field && known.has(attribute) && !GO_WITH_PRICE.includes(attribute);
    return isFormer ? [] : [[attribute, field ? takeOffered(field, fields, values) : value]];
  });
  return { ...draft, category, extraFields: Object.fromEntries(kept) };
}

/** Which fields of the ad's form its other values hide, and what these are sent with then. */
export function* getRenderingConditions({ category }: DraftAd): SagaGenerator<RenderingConditions> {
  const { postAdRenderingConditions } = yield* getContext<AppSettings>(SagaContextKeys.SETTINGS);
  return postAdRenderingConditions[category?.slug ?? ""] ?? {};
}

/** The marketplace's ad as the form holds it. */
export function* toDraft(ad: FullAd): SagaGenerator<DraftAd> {
  const draft = yield* select(selectDraftAdFromFullAd, ad);
  const conditions = yield* getRenderingConditions(draft);
  return { ...draft, extraFields: withoutHiddenDefaults(draft.extraFields ?? {}, conditions) };
}

function* fetchDraftAdSaga(externalID: string): SagaGenerator<LoadedAd> {
  const api = yield* selectAPI(API.KORDA);
  const { document, mobile } = yield* all({
    document: call([api, api.ad], { externalID }),
    mobile: call(fetchOwnNumber, externalID),
  });
  const ad = transformFullAdForDraftAd(document);
  const draft = yield* withoutFormerValues(yield* toDraft(ad));
  const location = yield* fetchFullLocation(draft.location);
  return { ad, draft: { ...draft, location, contactInfo: { ...draft.contactInfo, mobile } } };
}

export function noteLoadFailure(error: unknown): LoadFailure {
  if (isNotFound(error)) {
    return "gone";
  }
  ErrorTracker.captureException(error);
  return "unreachable";
}

/** The ad with the draft that edits it. Leaves the draft in the store alone. */
export function* loadDraftAdSaga({
  externalID,
}: {
  externalID: string;
}): SagaGenerator<LoadedAd | LoadFailure> {
  try {
    return yield* fetchDraftAdSaga(externalID);
  } catch (error) {
    return noteLoadFailure(error);
  }
}

export const showLoadFailure = (failure: LoadFailure) =>
  failure === "gone"
    ? alerts.alert(_("Ad not found!"))
    : alerts.alert(_("Network error"), _("There was a problem retrieving your ad"), [{ text: _("OK") }]);
