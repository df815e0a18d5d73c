import { useCallback, useMemo } from "react";
import { StyleSheet } from "react-native";
import { ResourceFetchReason, selectIsResourceInErrorState, useIsAwaited, useIsPulled } from "src/api";
import { useHitsEnhancers } from "src/api/settings";
import { _, addTestID, EMPTY_ARRAY, ListLayoutType, ListViewTypes, Resource, useSelector } from "src/core";
import { ErrorMessageWithRetry, GraphicWithTitleAndMessage } from "src/generic";
import {
  CardsList,
  type HitsEnhancer,
  type ListRow,
  type PlainRow,
  useCardRenderer,
  useEnhancedHits,
  useLocalHiddenAdsEnhancer,
} from "src/listing";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions, Icons } from "src/theme";
import { useFavorites, useFreshFavorites, useLoadFavorites } from "./favorites";

const PLACEHOLDERS = Array<PlainRow>(6).fill({ viewType: ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER });

const insertPlaceholdersEnhancer: HitsEnhancer = (rows) => [...rows, ...PLACEHOLDERS];
const insertNoResultsEnhancer: HitsEnhancer = (rows) =>
  rows.length > 0 ? rows : [{ viewType: ListViewTypes.NO_RESULTS }];

function useFavoritesEnhancers(): readonly HitsEnhancer[] {
  const withoutHiddenAds = useLocalHiddenAdsEnhancer();
  const ofEdition = useHitsEnhancers();
  const last = useIsAwaited(Resource.FAVORITES) ? insertPlaceholdersEnhancer : insertNoResultsEnhancer;
  return useMemo(() => [withoutHiddenAds, ...ofEdition, last], [withoutHiddenAds, ofEdition, last]);
}

const selectHasFailed = selectIsResourceInErrorState(Resource.FAVORITES);

/** A list that could not be loaded is not an empty one. */
function NoFavorites() {
  const load = useLoadFavorites();
  return useSelector(selectHasFailed) ? (
    <ErrorMessageWithRetry subtitle={_("favorites")} onRetryPress={load} />
  ) : (
    <GraphicWithTitleAndMessage
      image={Icons.NO_SAVED_SEARCHES}
      title={_("You haven't liked anything yet.")}
    />
  );
}

/** The signed-in user's saved ads; pulling loads them anew. */
export function FavoriteAdsList() {
  useFreshFavorites();
  const rows = useEnhancedHits(
    EMPTY_ARRAY,
    useFavorites(),
    useFavoritesEnhancers(),
    ListLayoutType.HORIZONTAL,
  );
  const isRefreshing = useIsPulled(Resource.FAVORITES);
  const refresh = useLoadFavorites(ResourceFetchReason.USER_REFRESH);
  const renderCard = useCardRenderer();
  const renderRow = useCallback(
    (viewType: ListViewTypes, row: ListRow) =>
      viewType === ListViewTypes.NO_RESULTS ? <NoFavorites /> : renderCard(viewType, row),
    [renderCard],
  );
  return (
    <CardsList
      {...addTestID("recyclerList")}
      rows={rows}
      renderRow={renderRow}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: Dimensions.ternarySpacing, paddingBottom: 2 * Dimensions.contentSpacing },
});
