import type { AppSettings } from "src/api/settings";
import { BRANDING, getI18n, SagaContextKeys } from "src/core";
import type { Ad } from "src/domain";
import { getContext, type SagaGenerator } from "typed-redux-saga";

/** Where the ad stands on the site, in the active language. */
export function* computeAdAddress({ slug, externalID }: Ad): SagaGenerator<string> {
  const { createShareAdLink } = yield* getContext<AppSettings>(SagaContextKeys.SETTINGS);
  return (
    BRANDING.canonicalUrl + createShareAdLink({ slug: slug ?? "", externalID, language: getI18n().language })
  );
}
