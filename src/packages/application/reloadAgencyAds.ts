import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import { selectShouldShowProTool } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Lets the business tool's list show the products that its ads have just got. */
export function* reloadAgencyAds(): SagaGenerator<void> {
  if (yield* select(selectShouldShowProTool)) {
    yield* put(loadResource(Resource.AGENCY_ADS, ResourceFetchReason.FULL_FOREGROUND_REFRESH));
  }
}
