import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useEnableMyAdsSearchByAdID } from "src/api/settings";
import { _, addTestID, DraftFiltersType, useSelector } from "src/core";
import { FilterChip, OpenFiltersButton, RemovableChip } from "src/filters";
import { removeFilter } from "src/filters/drafts";
import { ContentPreviewScrollView } from "src/generic";
import { Button, Text, useTheme } from "src/kit";
import { MainRoutes, useOpener } from "src/navigation";
import { Dimensions } from "src/theme";
import {
  createScreenTrackingEvent,
  EventName,
  PageSection,
  PageType,
  useTrackedCallback,
} from "src/tracking";
import { selectMyAdsFilters, selectMyAdsTotalCount } from "../selectors";
import { getAdStatusDisplayValue } from "./statusChoices";

const filtersClick = createScreenTrackingEvent(
  PageType.MY_LISTINGS,
  EventName.MY_ADS_FILTER_CLICK,
  PageSection.HEADER,
);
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

export function FiltersListHeader() {
  const dispatch = useDispatch();
  const { adStatus, category } = useSelector(selectMyAdsFilters);
  const openFilters = useTrackedCallback(useOpener(MainRoutes.MY_ADS_FILTERS_SCREEN), filtersClick);
  const status = getAdStatusDisplayValue(adStatus);
  return (
    <View style={styles.bar} {...addTestID("FiltersListHeader")}>
      <OpenFiltersButton onPress={openFilters} />
      <View style={styles.fill}>
        <ContentPreviewScrollView>
          <View style={styles.chips}>
            {status !== "" && <FilterChip text={status} onPress={openFilters} testID="currentAdStatus" />}
            {category && (
              <RemovableChip
                text={category.displayName}
                onPress={openFilters}
                onRemove={() => dispatch(removeFilter(DraftFiltersType.MY_ADS, "category"))}
                testID="categoryChip"
              />
            )}
          </View>
        </ContentPreviewScrollView>
      </View>
      <MyAdsTotalCount />
    </View>
  );
}

export function FreeTextPreview() {
  const dispatch = useDispatch();
  const text = useSelector(selectMyAdsFilters).freeTextSearch?.trim();
  const isAdNumber = useEnableMyAdsSearchByAdID() && Number.isFinite(Number(text));
  return text ? (
    <View style={styles.preview} {...addTestID("freeTextPreview")}>
      <Text appearance="hint" {...addTestID("freeTextTitle")}>
        {isAdNumber ? _("Showing AD: ID") : _("Showing: Results for")}
      </Text>
      <Text category="s1" numberOfLines={1} style={styles.fill} {...addTestID("searchText")}>
        {text}
      </Text>
      <Button
        appearance="ghost"
        size="medium"
        onPress={() => dispatch(removeFilter(DraftFiltersType.MY_ADS, "freeTextSearch"))}
      >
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
