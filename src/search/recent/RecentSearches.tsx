import { StyleSheet, View } from "react-native";
import { useDistinctCategoryName } from "src/categories";
import { _, addTestID, useSinglePress } from "src/core";
import { type SearchParams, SearchUtils } from "src/domain";
import { HorizontalFlatList, type HorizontalFlatListProps } from "src/generic";
import { Card, Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useFreeTextSearches, useOpenRecentSearch } from "./hooks";

function RecentSearchItem({ search }: { search: SearchParams }) {
  const tintColor = useTheme()["recent-search-fill-color"];
  const openSearch = useOpenRecentSearch();
  const freeTextQuery = search.freeTextQuery ?? "";
  const categoryName = useDistinctCategoryName(search.category);
  const filtersCount = SearchUtils.computeFiltersCount(search);
  return (
    <Card
      {...addTestID("recentSearches")}
      appearance="recentSearch"
      onPress={useSinglePress(() => openSearch(search))}
      style={styles.card}
    >
      <View style={styles.row}>
        <Icon name={Icons.CLOCK_OUTLINE} style={[styles.clock, { tintColor }]} />
        <View style={styles.texts}>
          <Text category="s2" numberOfLines={1}>
            {categoryName ? _("{freeTextQuery} in {0}", { freeTextQuery, 0: categoryName }) : freeTextQuery}
          </Text>
          {filtersCount > 0 && (
            <Text category="c1" appearance="hint">
              {_("+{filtersCount} more filters", { filtersCount })}
            </Text>
          )}
        </View>
      </View>
    </Card>
  );
}

type ListStyles = Pick<HorizontalFlatListProps<SearchParams>, "style" | "contentContainerStyle">;

export function RecentSearchesList(listStyles: ListStyles) {
  const searches = useFreeTextSearches();
  return searches.length === 0 ? null : (
    <HorizontalFlatList
      {...listStyles}
      data={searches}
      gap={Dimensions.primarySpacing}
      keyExtractor={({ freeTextQuery }, position) => `${freeTextQuery}-${position}`}
      renderItem={({ item }) => <RecentSearchItem search={item} />}
    />
  );
}

/** The block of the home page. */
export const RecentSearches = () => (
  <RecentSearchesList style={styles.block} contentContainerStyle={styles.blockContent} />
);

const styles = StyleSheet.create({
  card: { maxWidth: 280 },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  clock: { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary },
  texts: { flexShrink: 1 },
  block: { marginVertical: Dimensions.secondarySpacing },
  blockContent: { paddingStart: Dimensions.primarySpacing },
});
