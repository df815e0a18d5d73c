import { useCallback, useMemo } from "react";
import { StyleSheet } from "react-native";
import { useHitsEnhancers } from "src/api/settings";
import { _, ListLayoutType, ListViewTypes } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { Text } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { insertNoResultsElement } from "src/search";
import { Dimensions } from "src/theme";
import type { ListRow } from "../enhancers";
import { ReduxlessSearchList, useCardRenderer } from "../list/ReduxlessSearchList";

/** The ads of a given search under a title, such as all elite ads of the current results. */
export default function CustomSearchedAdsScreen() {
  const { searchParams, options, title = "" } = useRouteParams(MainRoutes.CUSTOM_SEARCHED_ADS);
  const hitsEnhancers = useHitsEnhancers();
  const enhancers = useMemo(() => [...hitsEnhancers, insertNoResultsElement], [hitsEnhancers]);
  const renderCard = useCardRenderer();
  const renderRow = useCallback(
    (viewType: ListViewTypes, row: ListRow) =>
      viewType === ListViewTypes.NO_RESULTS ? (
        <Text category="h5" style={styles.noResults}>
          {_("No results available")}
        </Text>
      ) : (
        renderCard(viewType, row)
      ),
    [renderCard],
  );
  return (
    <Screen header={<BackHeader title={title} />}>
      <ReduxlessSearchList
        searchParams={searchParams}
        searchOptions={options}
        enhancers={enhancers}
        layoutType={ListLayoutType.HORIZONTAL}
        renderRow={renderRow}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  noResults: { textAlign: "center", marginTop: Dimensions.sectionSpacing },
});
