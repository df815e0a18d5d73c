import { useDispatch } from "react-redux";
import { DraftFiltersType, useSelector } from "src/core";
import { applyDraftFilters, removeFilter, resetDraftFilters } from "src/filters/drafts";
import { MainRoutes, useOpener } from "src/navigation";
import {
  createScreenTrackingEvent,
  EventName,
  PageSection,
  PageType,
  useTrackedCallback,
} from "src/tracking";
import { selectMyAdsFilters } from "../selectors";
import { getAdStatusDisplayValue } from "./statusChoices";

const { MY_ADS } = DraftFiltersType;
const filtersClick = createScreenTrackingEvent(
  PageType.MY_LISTINGS,
  EventName.MY_ADS_FILTER_CLICK,
  PageSection.HEADER,
);

export const useMyAdStatusTitle = () => getAdStatusDisplayValue(useSelector(selectMyAdsFilters).adStatus);
export const useMyAdsCategoryFilterValue = () => useSelector(selectMyAdsFilters).category;
export const useMyAdsFreeTextSearchValue = () => useSelector(selectMyAdsFilters).freeTextSearch ?? undefined;

export const useNavigateToMyAdsFilters = () =>
  useTrackedCallback(useOpener(MainRoutes.MY_ADS_FILTERS_SCREEN), filtersClick);

function useSender(action: { type: string }): () => void {
  const dispatch = useDispatch();
  return () => void dispatch(action);
}

export const useRemoveMyAdsCategoryFilter = () => useSender(removeFilter(MY_ADS, "category"));
export const useRemoveMyAdsFreeTextSearchFilter = () => useSender(removeFilter(MY_ADS, "freeTextSearch"));
export const useClearMyAdsDraftFilters = () => useSender(resetDraftFilters(MY_ADS));
export const useRefineFiltersAndGoBack = () => useSender(applyDraftFilters(MY_ADS));
