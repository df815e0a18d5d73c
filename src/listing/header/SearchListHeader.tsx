import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { SelectedFilters } from "src/filters";
import { useComponentHeight } from "src/generic";
import { Divider } from "src/kit";
import { FeaturedBusinessList } from "src/protool/featuredBusiness";
import { Dimensions } from "src/theme";
import {
  selectCategoryTabsHeight,
  selectConditionFilterHeight,
  selectFeaturedBusinessHeight,
  selectOwnershipFilterHeight,
  selectSearchHeaderHeight,
} from "../selectors";
import { CategoryTabs } from "./CategoryTabs";
import { QuickSearchFilter } from "./QuickSearchFilter";
import { SearchTitle } from "./titles";

const PARTS = [
  selectSearchHeaderHeight,
  selectCategoryTabsHeight,
  selectFeaturedBusinessHeight,
  selectConditionFilterHeight,
  selectOwnershipFilterHeight,
];

export const useSearchListHeaderHeight = (): number => useComponentHeight(PARTS);

/** The first row of the results. As a row it slides under the search bar in step with the cards, and can be dragged. */
export const SearchListHeader = memo(function SearchListHeader({
  withBusinesses,
}: {
  withBusinesses: boolean;
}) {
  return (
    <View style={styles.header}>
      <SelectedFilters />
      <CategoryTabs />
      <SearchTitle />
      <QuickSearchFilter />
      {withBusinesses && <FeaturedBusinessList />}
      <Divider appearance="tiny" />
    </View>
  );
});

const { elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  header: { marginHorizontal: -elementSpacing, marginBottom: elementSpacing },
});
