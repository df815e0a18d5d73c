import { StyleSheet, View } from "react-native";
import { useDistinctCategoryName } from "src/categories";
import { _, addTestID } from "src/core";
import { computeLocationDisplayName, type SearchParams } from "src/domain";
import { Icon, ListItem, Text, useTheme } from "src/kit";
import { useSearchAnew } from "src/navigation";
import { useLastPropertySearch } from "src/search/recent";
import { Dimensions, Icons } from "src/theme";

export function LastSearch({ searchParams }: { searchParams: SearchParams }) {
  const theme = useTheme();
  const search = useSearchAnew();
  const { freeTextQuery, category, location } = searchParams;
  const categoryName = useDistinctCategoryName(category) ?? "";
  const { actionIcon } = Dimensions;
  return (
    <View style={styles.block}>
      <Text category="s2" style={styles.caption}>
        {_("You still looking for this?")}
      </Text>
      <ListItem
        title={
          freeTextQuery && category
            ? _("{freeTextQuery} in {0}", { freeTextQuery, 0: categoryName })
            : freeTextQuery || categoryName
        }
        description={computeLocationDisplayName(location) ?? _("All country")}
        accessoryRight={() => (
          <Icon
            name={Icons.ARROW_RIGHT}
            width={actionIcon}
            height={actionIcon}
            fill={theme["color-basic-default"]}
          />
        )}
        onPress={() => search(searchParams)}
        style={[styles.row, { borderColor: theme["border-basic-color-4"] }]}
        {...addTestID("verticalLastSearch")}
      />
    </View>
  );
}

/** For a vertical's home; this edition shows it nowhere. */
export function LastPropertySearch() {
  const searchParams = useLastPropertySearch();
  return searchParams ? <LastSearch searchParams={searchParams} /> : null;
}

const styles = StyleSheet.create({
  block: { gap: Dimensions.ternarySpacing, paddingHorizontal: Dimensions.primarySpacing },
  caption: { textTransform: "uppercase" },
  row: { borderWidth: 1, borderRadius: Dimensions.primaryBorderRadius },
});
