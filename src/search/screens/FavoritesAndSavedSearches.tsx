import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { FavoriteAdsList } from "src/ad";
import { useEnableSavedSearches } from "src/api";
import { _, addTestID } from "src/core";
import { Screen } from "src/generic";
import { Layout, Tab, TabView, useTheme } from "src/kit";
import { FavoritesAndSavedSearchesRoutes, MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { EventName, PageSection, PageType, trackEventAction } from "src/tracking";
import { FavoritesAndSavedSearchesHeader } from "../components/titledHeaders";
import { SavedSearchesList } from "../saved/components/SavedSearchesList";

const FAVORITES = { screen: FavoritesAndSavedSearchesRoutes.FAVOURITES, event: EventName.CLICK_FAVORITES };
const SAVED = {
  screen: FavoritesAndSavedSearchesRoutes.SAVED_SEARCHES,
  event: EventName.CLICK_SAVED_SEARCHES,
};
const parameters = { page_type: PageType.MY_LISTINGS, page_section: PageSection.HEADER };

const FavoriteAdsTabScreen = () => (
  <Layout style={[styles.fill, { backgroundColor: useTheme()["background-search-screen"] }]}>
    <FavoriteAdsList />
  </Layout>
);

const SavedSearchTabScreen = () => (
  <Layout style={styles.fill}>
    <SavedSearchesList />
  </Layout>
);

/** The favourite ads and, where the edition has them, the saved searches. The route names the open tab. */
export default function FavoritesAndSavedSearches() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const hasSavedSearches = useEnableSavedSearches();
  const isOnSaved = useRouteParams(MainRoutes.FAVORITES_AND_SAVED_SEARCHES).screen === SAVED.screen;
  const select = (index: number) => {
    const { screen, event } = index === 0 ? FAVORITES : SAVED;
    navigation.setParams({ screen });
    dispatch(trackEventAction({ event, parameters }));
  };
  return (
    <Screen header={<FavoritesAndSavedSearchesHeader />}>
      <TabView selectedIndex={hasSavedSearches && isOnSaved ? 1 : 0} onSelect={select} style={styles.fill}>
        <Tab title={_("Favorites")} {...addTestID("favorites-tab")}>
          <FavoriteAdsTabScreen />
        </Tab>
        {hasSavedSearches && (
          <Tab title={_("Saved Searches")} {...addTestID("savedSearches-tab")}>
            <SavedSearchTabScreen />
          </Tab>
        )}
      </TabView>
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
