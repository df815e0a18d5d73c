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
import { CATEGORY_LOCATION_MAX_DEPTH, INTERNATIONAL_LOCATION_SLUG, LocationUtils } from "src/domain";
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

export const useCategoryHierarchyIDsFromAction = (action: LocationRefineAction): readonly number[] =>
  useSelector((state) => selectCategoryHierarchyIDs(state, selectPickerCategory(state, action)?.id));

const isAbroad = (location: LocationRow): boolean =>
  (location.hierarchy ?? [location]).some(({ slug }) => slug === INTERNATIONAL_LOCATION_SLUG);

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
  const categoryIDs = useCategoryHierarchyIDsFromAction(action);
  const hits = useMemo(
    () =>
      answer.filter(
        (hit) =>
          !LocationUtils.isDisabledLocationByCategory(categoryIDs, hit) &&
          !(action === LocationRefineAction.REFINE_AND_GO_TO_EXPLORE && isAbroad(hit)),
      ),
    [answer, categoryIDs, action],
  );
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
