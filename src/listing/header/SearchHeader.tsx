import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, ListLayoutType } from "src/core";
import { HeaderBackButton, TOP_EDGE, TouchableIcon } from "src/generic";
import { useTheme } from "src/kit";
import { SafeAreaView } from "src/platform/safeArea";
import { Dimensions, Icons } from "src/theme";
import { useChangeListLayout, useCurrentListLayout, useNextListLayout } from "../layouts";
import { AdsSearchBar } from "./AdsSearchBar";

/** Shows the layout that a press leads to. */
function ChangeLayoutButton() {
  const nextLayout = useNextListLayout();
  const changeLayout = useChangeListLayout();
  return nextLayout === useCurrentListLayout() ? null : (
    <TouchableIcon
      name={nextLayout === ListLayoutType.VERTICAL ? Icons.VERTICAL_LIST_VIEW : Icons.HORIZONTAL_LIST_VIEW}
      accessibilityLabel={_("Change layout")}
      onPress={changeLayout}
      style={styles.layoutButton}
      {...addTestID("changeLayout")}
    />
  );
}

/** The bar above a list of results. */
export const SearchHeader = memo(function SearchHeader({
  accessoryLeft = <HeaderBackButton />,
}: {
  accessoryLeft?: ReactNode;
}) {
  const backgroundColor = useTheme()["background-search-screen"];
  return (
    <SafeAreaView edges={TOP_EDGE} style={{ backgroundColor }}>
      <View style={styles.bar}>
        {accessoryLeft}
        <AdsSearchBar style={styles.searchBar} />
        <ChangeLayoutButton />
      </View>
    </SafeAreaView>
  );
});

const { ternarySpacing, secondarySpacing } = Dimensions;

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    padding: ternarySpacing,
    paddingStart: secondarySpacing,
  },
  searchBar: { flex: 1 },
  layoutButton: { marginStart: secondarySpacing },
});
