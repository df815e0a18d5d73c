import { memo, useCallback, useMemo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID, BRANDING, DFP, EMPTY_ARRAY, isLowEndDevice, ListViewTypes, useSelector } from "src/core";
import { useScrollValue } from "src/core/screen";
import { InterscrollerProvider } from "src/dfp";
import { useTheme } from "src/kit";
import { useFetchMoreAds } from "src/search";
import { selectHits } from "src/search/engine";
import { Dimensions, selectFontSizeModifier } from "src/theme";
import useLatestCallback from "use-latest-callback";
import type { ListRow } from "../enhancers";
import { useSearchResults } from "../hooks";
import { useCurrentListLayout } from "../layouts";
import { CardsList, type RowRenderer } from "./CardsList";
import { LoadingFooter } from "./LoadingFooter";
import { renderRowWithExtraElements } from "./renderRowWithExtraElements";
import { SearchFooter } from "./SearchFooter";

const USUAL_CARD_HEIGHT = 150;

interface AdsListProps {
  /** Rows in front of the hits. */
  initialElements?: readonly ListRow[];
  /** What the header row is taken to need until it has been drawn. */
  headerHeight?: number;
  /** Keeps the placeholders although the hits are there. */
  holdsHitsBack?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The results of the stored search, with all that stands between them. */
export const AdsList = memo(function AdsList({
  initialElements = EMPTY_ARRAY,
  headerHeight,
  holdsHitsBack = false,
  style,
}: AdsListProps) {
  const layoutType = useCurrentListLayout();
  const results = useSearchResults(initialElements, layoutType).getAllData();
  const rows = holdsHitsBack ? initialElements : results;
  const firstHit = useSelector((state) => selectHits(state)[0]);
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  const renderRow = useCallback<RowRenderer>(
    (viewType, row) => renderRowWithExtraElements(viewType, row, fontSizeModifier),
    [fontSizeModifier],
  );
  const layoutConfig = useMemo(
    () => ({ elementsConfig: { [ListViewTypes.LIST_HEADER]: { height: headerHeight } } }),
    [headerHeight],
  );
  const fetchNextPage = useFetchMoreAds();

  const { scrollValue, scrollHandler } = useScrollValue();
  const interscrollerLayoutY = useSharedValue(0);
  const noteInterscroller = useLatestCallback((tops: readonly number[]) => {
    interscrollerLayoutY.value =
      tops[rows.findIndex(({ viewType }) => viewType === ListViewTypes.INTERSCROLLER)] ?? 0;
  });

  const backgroundColor = useTheme()["background-search-screen"];
  const paddingBottom = useSafeAreaInsets().bottom || Dimensions.primarySpacing;
  return (
    <InterscrollerProvider scrollValue={scrollValue} interscrollerLayoutY={interscrollerLayoutY}>
      <CardsList
        {...addTestID("recyclerList")}
        rows={rows}
        renderRow={renderRow}
        layoutConfig={layoutConfig}
        renderAheadOffset={isLowEndDevice() ? undefined : DFP.renderAheadOffset}
        onEndReached={holdsHitsBack ? undefined : fetchNextPage}
        onEndReachedThreshold={(USUAL_CARD_HEIGHT * BRANDING.hitsPerPage) / 2}
        onRowsPlaced={noteInterscroller}
        onScroll={scrollHandler}
        resetCondition={firstHit}
        footer={holdsHitsBack ? <LoadingFooter isFirstPage layoutType={layoutType} /> : <SearchFooter />}
        contentContainerStyle={[{ backgroundColor, paddingBottom }, style]}
      />
    </InterscrollerProvider>
  );
});
