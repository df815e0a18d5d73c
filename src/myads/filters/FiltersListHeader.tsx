import { StyleSheet, View } from "react-native";
import { useEnableMyAdsSearchByAdID } from "src/api/settings";
import { _, addTestID, useSelector } from "src/core";
import { FilterChip, OpenFiltersButton, RemovableChip } from "src/filters";
import { ContentPreviewScrollView } from "src/generic";
import { Button, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { selectMyAdsTotalCount } from "../selectors";
import {
  useMyAdStatusTitle,
  useMyAdsCategoryFilterValue,
  useMyAdsFreeTextSearchValue,
  useNavigateToMyAdsFilters,
  useRemoveMyAdsCategoryFilter,
  useRemoveMyAdsFreeTextSearchFilter,
} from "./hooks";

const MOST_SHOWN = 99;

function MyAdsTotalCount() {
  const count = useSelector(selectMyAdsTotalCount);
  const backgroundColor = useTheme()["color-chip-my-ads-count"];
  return count ? (
    <View style={[styles.count, { backgroundColor }]} {...addTestID("myAdsTotalCountBadge")}>
      <Text category="p2" {...addTestID("myAdsTotalCountText")}>
        {count > MOST_SHOWN ? `${MOST_SHOWN}+` : String(count)}
      </Text>
    </View>
  ) : null;
}

function AdStatusFilterChip() {
  const status = useMyAdStatusTitle();
  const openFilters = useNavigateToMyAdsFilters();
  return status ? <FilterChip text={status} onPress={openFilters} testID="currentAdStatus" /> : null;
}

function CategoryFilterChip() {
  const category = useMyAdsCategoryFilterValue();
  const openFilters = useNavigateToMyAdsFilters();
  const remove = useRemoveMyAdsCategoryFilter();
  return category ? (
    <RemovableChip
      text={category.displayName}
      onPress={openFilters}
      onRemove={remove}
      testID="categoryChip"
    />
  ) : null;
}

export const FiltersListHeader = () => (
  <View style={styles.bar} {...addTestID("FiltersListHeader")}>
    <OpenFiltersButton onPress={useNavigateToMyAdsFilters()} />
    <View style={styles.fill}>
      <ContentPreviewScrollView>
        <View style={styles.chips}>
          <AdStatusFilterChip />
          <CategoryFilterChip />
        </View>
      </ContentPreviewScrollView>
    </View>
    <MyAdsTotalCount />
  </View>
);

const useSearchTitle = (text: string | undefined) =>
  useEnableMyAdsSearchByAdID() && Number.isFinite(Number(text))
    ? _("Showing AD: ID")
    : _("Showing: Results for");

export function FreeTextPreview() {
  const text = useMyAdsFreeTextSearchValue();
  const title = useSearchTitle(text);
  const clear = useRemoveMyAdsFreeTextSearchFilter();
  return text ? (
    <View style={styles.preview} {...addTestID("freeTextPreview")}>
      <Text appearance="hint" {...addTestID("freeTextTitle")}>
        {title}
      </Text>
      <Text category="s1" numberOfLines={1} style={styles.fill} {...addTestID("searchText")}>
        {text}
      </Text>
      <Button appearance="ghost" size="medium" onPress={clear}>
        {_("Clear")}
      </Button>
    </View>
  ) : null;
}

const { primarySpacing, ternarySpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: ternarySpacing,
    paddingHorizontal: primarySpacing,
    paddingVertical: ternarySpacing,
  },
  fill: { flex: 1 },
  chips: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  count: { paddingHorizontal: ternarySpacing, paddingVertical: elementSpacing, borderRadius: primarySpacing },
  preview: { flexDirection: "row", alignItems: "center", gap: elementSpacing, paddingStart: primarySpacing },
});
