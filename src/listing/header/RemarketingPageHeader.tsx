import { StyleSheet, View } from "react-native";
import { EMPTY_ARRAY, ListLayoutType, useSelector } from "src/core";
import type { LiteAd } from "src/domain";
import { SelectedFilters } from "src/filters";
import { useComponentHeight } from "src/generic";
import { Divider, useTheme } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions, selectFontSizeModifier } from "src/theme";
import { renderRow } from "../cards";
import { computeDimensionFromType } from "../cards/sizes";
import { isAdRow, setViewTypeEnhancer, useEnhancedHits } from "../enhancers";
import { useCurrentListLayout } from "../layouts";
import { selectConditionFilterHeight, selectOwnershipFilterHeight } from "../selectors";
import { QuickSearchFilter } from "./QuickSearchFilter";
import { RemarketingSearchTitle, SearchTitle } from "./titles";

const selectHeaderHeight = () => ({ height: 95, numberOfLines: 2 });
const PARTS = [selectHeaderHeight, selectConditionFilterHeight, selectOwnershipFilterHeight];

/** The route's ad, sized for the current layout. */
function useRemarketedAd(): LiteAd | undefined {
  const { ad } = useRouteParams(MainRoutes.REMARKETING_SCREEN);
  return useEnhancedHits(
    EMPTY_ARRAY,
    ad ? [ad] : EMPTY_ARRAY,
    [setViewTypeEnhancer],
    useCurrentListLayout(),
  ).find(isAdRow);
}

export function useRemarketingHeaderHeight(): number {
  const viewType = useRemarketedAd()?.viewType;
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  const cardHeight = viewType === undefined ? 0 : computeDimensionFromType(viewType, fontSizeModifier).height;
  return useComponentHeight(PARTS) + cardHeight;
}

function RemarketedAd({ ad }: { ad: LiteAd }) {
  const borderColor = useTheme()["remarketing-ad-border"];
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  if (useCurrentListLayout() === ListLayoutType.VERTICAL || ad.viewType === undefined) {
    return null;
  }
  return (
    <View style={styles.card} testID="remarketedAd">
      {renderRow(ad.viewType, ad, fontSizeModifier, { borderColor, boxShadow: `0 0 4px ${borderColor}` })}
    </View>
  );
}

/** The ad that a link brought the user back to, above the results that are like it. */
export function RemarketingPageHeader() {
  const ad = useRemarketedAd();
  return (
    <View style={styles.header}>
      <SelectedFilters />
      {ad && <RemarketedAd ad={ad} />}
      {ad ? <RemarketingSearchTitle /> : <SearchTitle />}
      <Divider appearance="tiny" />
      <QuickSearchFilter />
    </View>
  );
}

const { elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  header: { marginHorizontal: -elementSpacing, marginBottom: elementSpacing },
  card: { paddingHorizontal: elementSpacing },
});
