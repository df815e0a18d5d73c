import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, Resource, useSelector } from "src/core";
import { ErrorMessageWithRetry, GraphicWithTitleAndMessage } from "src/generic";
import { FlatList } from "src/generic/scroll";
import { Spinner, useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { useUserExternalID } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { selectSavedSearches } from "../selectors";
import { SavedSearchCard } from "./SavedSearchCard";

const NoSavedSearches = () => (
  <GraphicWithTitleAndMessage
    image={Icons.NO_SAVED_SEARCHES}
    title={_("You don't have any saved searches yet")}
    message={_(
      "Save your favorite searches to see all the new ads from what you're interested in. All your saved searches can be accessed here, in your account",
    )}
  />
);

export function SavedSearchesList() {
  useFresh(Resource.SAVED_SEARCHES);
  const theme = useTheme();
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  const searches = useSelector(selectSavedSearches);
  const { status, reason } = useSelector((state) => state.savedSearches.fetch);
  const isLoading = status === ResourceActionStatus.LOADING;
  const reload = () => {
    if (userExternalID) {
      dispatch(loadResource(Resource.SAVED_SEARCHES, ResourceFetchReason.USER_REFRESH, { userExternalID }));
    }
  };
  if (!searches && isLoading) {
    return (
      <View aria-busy style={styles.loading}>
        <Spinner />
      </View>
    );
  }
  const failure = status === ResourceActionStatus.FAILED && (
    <ErrorMessageWithRetry subtitle={_("saved searches")} onRetryPress={reload} />
  );
  if (!searches && failure) {
    return failure;
  }
  return (
    <FlatList
      data={searches}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <SavedSearchCard item={item} />}
      maxToRenderPerBatch={5}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={failure || undefined}
      ListEmptyComponent={NoSavedSearches}
      refreshControl={
        <RefreshControl
          refreshing={isLoading && reason === ResourceFetchReason.USER_REFRESH}
          onRefresh={reload}
          tintColor={theme["color-primary-default"]}
        />
      }
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: Dimensions.primarySpacing, gap: Dimensions.secondarySpacing },
  loading: { flex: 1, alignItems: "center", justifyContent: "center" },
});
