import { useRef } from "react";
import { useDispatch } from "react-redux";
import { _, withoutDictationMark } from "src/core";
import { AnimatedFreeTextSearchInput, type AnimatedFreeTextSearchInputProps } from "src/generic";
import { useSearchAnew } from "src/navigation";
import { Dimensions } from "src/theme";
import {
  EventName,
  type EventParameters,
  selectAvailableFilters,
  selectPopularCategoriesIds,
  trackEventAction,
} from "src/tracking";

const WIDEST_PHONE_WITH_SHORT_PLACEHOLDER = 420;

export function useSearchText(trackingParameters: EventParameters): (text: string) => void {
  const dispatch = useDispatch();
  const search = useSearchAnew();
  return (text) => {
    // Keyboards leave a blank behind a suggested word.
    const freeTextQuery = withoutDictationMark(text).trim();
    if (!freeTextQuery) {
      return;
    }
    search({ freeTextQuery });
    dispatch(
      trackEventAction({
        event: EventName.FREE_TEXT_SEARCH,
        parameters: { ...trackingParameters, includeCurrentSearchParams: true },
        selectors: {
          popular_categories: selectPopularCategoriesIds,
          filters_available: selectAvailableFilters,
        },
      }),
    );
  };
}

/** Submits what the field holds, however recently it was typed. */
export function FreeTextSearchInput({
  trackingParameters,
  onChangeText,
  ...input
}: AnimatedFreeTextSearchInputProps & { trackingParameters: EventParameters }) {
  const searchText = useSearchText(trackingParameters);
  const typed = useRef("");
  return (
    <AnimatedFreeTextSearchInput
      placeholder={
        Dimensions.screenWidth > WIDEST_PHONE_WITH_SHORT_PLACEHOLDER
          ? _("Find Cars, Mobile Phones and more")
          : _("Find Cars, Mobile Phones ...")
      }
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      onChangeText={(text) => {
        typed.current = text;
        onChangeText(text);
      }}
      onSubmitEditing={() => searchText(typed.current)}
      {...input}
    />
  );
}
