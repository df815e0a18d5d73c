import { loadResource, ResourceFetchReason } from "src/api";
import { DraftFiltersType, Resource } from "src/core";
import { clearFilters, startDraft } from "src/filters/drafts";
import { PageType } from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { loadAgentsForAdmin } from "../agents/loadForAdmin";
import { trackPageView } from "../tracking";

const UNFILTERED = {
  page: 1,
  leadType: null,
  dateInterval: null,
  agentExternalIDs: null,
  adExternalID: null,
  freeTextSearch: null,
};

export function* leadsLoader(): SagaGenerator<void> {
  yield* put(clearFilters(DraftFiltersType.PRO_TOOL_LEADS));
  yield* put(loadResource(Resource.PROTOOL_LEADS, ResourceFetchReason.FOREGROUND_REFRESH, UNFILTERED));
  yield* loadAgentsForAdmin();
  yield* trackPageView(PageType.PRO_TOOL_LEADS);
}

export const proToolLeadsFilterLoader = () => startDraft(DraftFiltersType.PRO_TOOL_LEADS);
