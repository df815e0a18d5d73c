import { useCallback, useMemo } from "react";
import { useDispatch } from "react-redux";
import { selectCategoryHierarchyIDs } from "src/categories/selectors";
import {
  EMPTY_OBJECT,
  LocationRefineAction,
  type RootState,
  transformArabicNumbersToEnglish,
  useActiveIndexName,
  useSelector,
} from "src/core";
import { CATEGORY_LOCATION_MAX_DEPTH, isAbroad, LocationUtils } from "src/domain";
import { selectCategoryFilterValue } from "src/filters/selectors";
import { useCategoryFilterValue } from "src/filters/state";
import { selectDraftAdCategory } from "src/posting/selectors";
import { createLocationSuggestionsOptions, useCompletionSearch } from "src/search/slots";
import { EventName, EventParamName, useTrackSearchBox } from "src/tracking";
import type { LocationRow, RefineLocationAction, TrackingParameters } from "../types";
import { isForSelling } from "./options";

export function useRefineLocation() {
  const dispatch = useDispatch();
  return useCallback(
    (
      type: LocationRefineAction,
      location: LocationRow,
      trackingParameters: TrackingParameters | null = {},
    ) => {
      const action: RefineLocationAction = {
        type,
        location,
        closestLocationCoordinates: null,
        trackingParameters,
      };
      dispatch(action);
    },
    [dispatch],
  );
}

/** The rows follow the ad's category while selling, and the search's everywhere else. */
const selectPickerCategory = (state: RootState, action: LocationRefineAction) =>
  isForSelling(action) ? selectDraftAdCategory(state) : selectCategoryFilterValue(state);

export const useLocationMaxLevelFromCategory = (action: LocationRefineAction): number =>
  useSelector(
    (state) => selectPickerCategory(state, action)?.locationDepthLimits?.max || CATEGORY_LOCATION_MAX_DEPTH,
  );

/** Tells which places can be chosen for the action: not those closed to the category, nor for the home page those abroad. */
export function useIsOffered(action: LocationRefineAction): (location: LocationRow) => boolean {
  const categoryIDs = useSelector((state) =>
    selectCategoryHierarchyIDs(state, selectPickerCategory(state, action)?.id),
  );
  return useCallback(
    (location) =>
      !LocationUtils.isDisabledLocationByCategory(categoryIDs, location) &&
      !(action === LocationRefineAction.REFINE_AND_GO_TO_EXPLORE && isAbroad(location)),
    [action, categoryIDs],
  );
}

/** The places that match the typed text and can be chosen for the action. */
export function useLocationSuggestions(text: string, action: LocationRefineAction) {
  const options = createLocationSuggestionsOptions(
    useActiveIndexName().locations,
    useLocationMaxLevelFromCategory(action),
  );
  const { answer, ...search } = useCompletionSearch<LocationRow>(
    transformArabicNumbersToEnglish(text),
    options,
  );
  const isOffered = useIsOffered(action);
  const hits = useMemo(() => answer.filter(isOffered), [answer, isOffered]);
  return { hits, ...search };
}

export function useTrackLocationSearchFocus(
  text: string | null | undefined,
  trackingParameters?: TrackingParameters | null,
  callback?: (isFocused: boolean) => void,
) {
  const categoryID = useCategoryFilterValue()?.id;
  const parameters = trackingParameters ?? EMPTY_OBJECT;
  return useTrackSearchBox({
    callback,
    focusedEvent: { event: EventName.LOCATION_SEARCH_BOX_CLICK, parameters },
    blurEvent: {
      event: EventName.LOCATION_SEARCH_BOX_TYPE,
      parameters: { ...parameters, name: EventParamName.SEARCH_LOCATION, value: text ?? "", categoryID },
    },
  });
}
