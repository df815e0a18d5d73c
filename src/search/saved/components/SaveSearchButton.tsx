import { memo } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useEnableSavedSearches } from "src/api";
import { _, addTestID } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { useAuthProtectedCallback } from "src/login";
import { Dimensions, Icons } from "src/theme";
import { useSaveSearch } from "../useSaveSearch";

const HEIGHT = 2 * Dimensions.iconSecondary;

/** Floats over the bottom of its parent. */
export const SaveSearchButton = memo(function SaveSearchButton() {
  const theme = useTheme();
  const bottom = useSafeAreaInsets().bottom || Dimensions.primarySpacing;
  const [isSaved, toggle] = useSaveSearch();
  const press = useAuthProtectedCallback(toggle);
  return useEnableSavedSearches() ? (
    <Touchable
      {...addTestID("saveSearchButtonPressable")}
      onPress={press}
      style={({ pressed }) => [styles.button, { bottom }, pressed && styles.pressed]}
    >
      <Icon
        name={Icons.SAVE_SEARCH_BORDER}
        width="100%"
        height={HEIGHT}
        preserveAspectRatio="none"
        fill={theme["background-basic-color-2"]}
        style={styles.shape}
      />
      <Icon
        testID="saveSearchButtonIcon"
        name={isSaved ? Icons.HEART : Icons.HEART_OUTLINE}
        fill={theme["color-basic-default"]}
        style={styles.heart}
      />
      <Text category="s2" style={styles.label} {...addTestID("saveSearchButtonLabel")}>
        {isSaved ? _("Saved") : _("Save")}
      </Text>
    </Touchable>
  ) : null;
});

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    height: HEIGHT,
  },
  shape: { ...StyleSheet.absoluteFill, zIndex: -1 },
  pressed: { transform: [{ scale: 0.95 }] },
  heart: {
    width: Dimensions.iconPrimary,
    height: Dimensions.iconPrimary,
    marginStart: Dimensions.primarySpacing,
  },
  label: {
    textTransform: "uppercase",
    marginStart: Dimensions.elementSpacing,
    marginEnd: Dimensions.primarySpacing,
  },
});
