import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDistinctCategoryName } from "src/categories";
import { selectCategoryTabs } from "src/categories/selectors";
import { _, useSelector, useSinglePress } from "src/core";
import { ContentPreviewScrollView } from "src/generic";
import { useNavigateToFilters } from "src/navigation";
import { selectSearchKeyword } from "src/search/engine";
import { Dimensions } from "src/theme";
import { EventName, selectAvailableFilters, type TrackedEvent, useTrackedCallback } from "src/tracking";
import { FiltersButton } from "../components/FiltersButton";
import { selectHiddenFiltersCount } from "../selectors";
import { useCategoryFilterValue } from "../state";
import { FieldChips } from "./fieldChips";
import { inResultsHeader, LocationChip, LocationRadiusChip } from "./placeChips";
import { SearchChip } from "./SearchChip";

const filtersOpened: TrackedEvent = {
  event: EventName.FILTERS_CLICK,
  parameters: inResultsHeader,
  selectors: { search_keyword: selectSearchKeyword, filters_available: selectAvailableFilters },
};

/** The bar above the results: the way to the filters, then a chip for each that is in force. */
export const SelectedFilters = memo(function SelectedFilters({ style }: { style?: StyleProp<ViewStyle> }) {
  const navigateToFilters = useNavigateToFilters();
  const openFilters = () => navigateToFilters();
  const category = useCategoryFilterValue();
  const categoryName = useDistinctCategoryName(category);
  const isTab = useSelector((state) =>
    selectCategoryTabs(state).some((tab) => tab.category.externalID === category?.externalID),
  );
  const extraFieldsCount = useSelector(selectHiddenFiltersCount);
  return (
    <View style={[styles.bar, style]}>
      <FiltersButton onPress={useSinglePress(useTrackedCallback(navigateToFilters, filtersOpened))} />
      <ContentPreviewScrollView>
        <View style={styles.chips}>
          <FieldChips />
          <LocationChip />
          <LocationRadiusChip />
          {categoryName && !isTab && (
            <SearchChip testID="categoryChip" text={categoryName} onPress={openFilters} />
          )}
          {extraFieldsCount > 0 && (
            <SearchChip
              testID="moreFiltersChip"
              text={_("+{extraFieldsCount} more", { extraFieldsCount })}
              onPress={openFilters}
            />
          )}
        </View>
      </ContentPreviewScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", paddingStart: Dimensions.ternarySpacing },
  chips: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing, minHeight: 44 },
});
