import { ActivityIndicator, StyleSheet, View } from "react-native";
import { _, addTestID, ListLayoutType, ListViewTypes, useSelector } from "src/core";
import { useTheme } from "src/kit";
import { selectFontSizeModifier } from "src/theme";
import { renderRow } from "../cards";

interface Placeholders {
  count: number;
  /** Of each one's cell, as in the list. */
  width: "100%" | "50%";
  viewType: ListViewTypes;
}

function computePlaceholdersConfig(layoutType: ListLayoutType | undefined): Placeholders {
  switch (layoutType) {
    case ListLayoutType.FULL_SCREEN:
      return { count: 2, width: "100%", viewType: ListViewTypes.LARGE_FULL_SCREEN_CARD_PLACEHOLDER };
    case ListLayoutType.HORIZONTAL:
      return { count: 3, width: "100%", viewType: ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER };
    default:
      return { count: 6, width: "50%", viewType: ListViewTypes.LARGE_VERTICAL_PLACEHOLDER };
  }
}

interface LoadingFooterProps {
  isFirstPage: boolean;
  layoutType: ListLayoutType | undefined;
}

/** The outlines of cards for the first page, a spinner for further ones. */
export function LoadingFooter({ isFirstPage, layoutType }: LoadingFooterProps) {
  const theme = useTheme();
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  if (!isFirstPage) {
    return (
      <ActivityIndicator
        aria-label={_("Loading")}
        color={theme["color-basic-default"]}
        style={styles.spinner}
        {...addTestID("nextPageSpinner")}
      />
    );
  }
  const { count, width, viewType } = computePlaceholdersConfig(layoutType);
  return (
    <View style={styles.placeholders}>
      {Array.from({ length: count }, (_item, index) => (
        <View key={index} style={{ width }}>
          {renderRow(viewType, null, fontSizeModifier)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { height: 100 },
  placeholders: { flexDirection: "row", flexWrap: "wrap" },
});
