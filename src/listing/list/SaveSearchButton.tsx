import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useEnableSavedSearches } from "src/api";
import { _, addTestID } from "src/core";
import { Button, Icon, Layout } from "src/kit";
import { useAuthProtectedCallback } from "src/login";
import { useSaveSearch } from "src/search/saved";
import { Dimensions, Icons, Shadows } from "src/theme";

const HEIGHT = 44;

const useDistanceFromBottom = () => useSafeAreaInsets().bottom || Dimensions.primarySpacing;

/** What the results keep free at their end, so that the button covers none of them. */
export const useRoomForSaveButton = () => useDistanceFromBottom() + HEIGHT + Dimensions.primarySpacing;

/** Floats over the bottom of the results. */
export function SaveSearchButton() {
  const bottom = useDistanceFromBottom();
  const [isSaved, toggle] = useSaveSearch();
  const press = useAuthProtectedCallback(toggle);
  return useEnableSavedSearches() ? (
    <Layout style={[styles.floating, { bottom }]}>
      <Button
        size="medium"
        appearance="outline"
        status="primary"
        accessoryLeft={({ style }) => (
          <Icon name={isSaved ? Icons.HEART : Icons.HEART_OUTLINE} style={style} />
        )}
        onPress={press}
        {...addTestID("saveSearchButtonPressable")}
      >
        {isSaved ? _("Saved") : _("Save")}
      </Button>
    </Layout>
  ) : null;
}

const styles = StyleSheet.create({
  floating: {
    position: "absolute",
    alignSelf: "center",
    borderRadius: Dimensions.primaryBorderRadius,
    boxShadow: Shadows.toast,
  },
});
