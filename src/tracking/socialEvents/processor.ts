/*
 * Supplies the settings and the parameters that the social events about ads share. A saga runs
 * getFacebookProcessor first and hands the result to createCommonParameters, where the settings
 * also decide the key that the price is stored under.
 */
import { defaultSettings, type EditionSettings, type FacebookEventsProcessor } from "src/api/settings";
import { SagaContextKeys } from "src/core";
import { CategoryUtils } from "src/domain";
import { getContext, type SagaGenerator } from "typed-redux-saga";

/**
 * Follows whatever isOfVehiclesType accepts.
 */
type Slugged = Parameters<typeof CategoryUtils.isOfVehiclesType>[0];

/** The edition's record laid over the common one. */
export function* getFacebookProcessor(): SagaGenerator<FacebookEventsProcessor> {
  const settings = yield* getContext<EditionSettings | undefined>(SagaContextKeys.SETTINGS);
  // The merge is shallow: a key in the edition's record replaces the common value whole. Without
  // settings in the context the defaults stand.
  return { ...defaultSettings.facebookEventsProcessor, ...settings?.facebookEventsProcessor };
}

export const getFacebookContentType = (category: Slugged): "vehicle" | "product" =>
  CategoryUtils.isOfVehiclesType(category) ? "vehicle" : "product";

/** What every event about ads carries. */
export const createCommonParameters = (
  { currency, priceFieldName }: FacebookEventsProcessor,
  { category, ids, price }: { category: Slugged; ids: unknown; price: unknown },
): Record<string, unknown> => ({
  fb_content_type: getFacebookContentType(category),
  fb_content_ids: ids,
  fb_currency: currency,
  [priceFieldName]: price,
});
