import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useIsRunning } from "src/api";
import { _, addTestID, Resource, useSelector } from "src/core";
import type { PopularSearchEntry } from "src/domain";
import { FilterChip } from "src/filters";
import { HorizontalFlatList } from "src/generic";
import { Text } from "src/kit";
import { useNavigateToSearch } from "src/navigation";
import { Dimensions } from "src/theme";
import { selectPopularSearches } from "./resource";

export const usePopularSearches = () => useSelector(selectPopularSearches);

/** A chip searches its text in the category and place of the current search. */
export const PopularSearchesList = memo(function PopularSearchesList({
  popularSearches,
}: {
  popularSearches: readonly PopularSearchEntry[];
}) {
  const search = useNavigateToSearch();
  return (
    <HorizontalFlatList
      {...addTestID("popularSearchesList")}
      data={popularSearches}
      gap={Dimensions.primarySpacing}
      initialNumToRender={10}
      keyExtractor={({ value }) => value}
      renderItem={({ item: { value } }) => (
        <FilterChip
          text={value}
          style={styles.chip}
          testID={`popularSearchesFilterChip-${value}`}
          onPress={() => search({ freeTextQuery: value, extraFields: null })}
        />
      )}
      contentContainerStyle={styles.inset}
    />
  );
});

/** What others search for in the category and place that it was loaded for. */
export const PopularSearches = memo(function PopularSearchesContainer() {
  const popularSearches = usePopularSearches();
  const isLoading = useIsRunning(Resource.POPULAR_SEARCHES);
  return isLoading || popularSearches.length === 0 ? null : (
    <View style={styles.block}>
      <Text category="s2" style={[styles.inset, styles.capitals]}>
        {_("May we help you?")}{" "}
        <Text category="p2" appearance="hint">
          {_("Our top searches include:")}
        </Text>
      </Text>
      <PopularSearchesList popularSearches={popularSearches} />
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: Dimensions.secondarySpacing, marginBottom: Dimensions.sectionSpacing },
  inset: { paddingHorizontal: Dimensions.sectionSpacing },
  chip: { marginStart: 0 },
  capitals: { textTransform: "uppercase" },
});
