import type { ReactElement } from "react";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { _, addTestID } from "src/core";
import { SectionHeader, TinyDivider, useCoveredHeight } from "src/generic";
import { SectionList } from "src/generic/scroll";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import type { LocationRow } from "../../types";

export interface LocationSection {
  key: string;
  title?: string;
  data: readonly LocationRow[];
}

interface LocationSectionsProps {
  sections: readonly LocationSection[];
  renderRow: (location: LocationRow) => ReactElement;
  testID: string;
  titleStyle?: StyleProp<TextStyle>;
  /** What shows without any section. */
  whenEmpty?: ReactElement;
}

export const NoPlaceFound = () => (
  <Text isNews appearance="hint" style={styles.nothing}>
    {_("No results available")}
  </Text>
);

/** The list of every location picker. A row takes the first tap, also while the keyboard is open. */
export function LocationSections({
  sections,
  renderRow,
  testID,
  titleStyle,
  whenEmpty,
}: LocationSectionsProps) {
  const paddingBottom = Math.max(useCoveredHeight(), useSafeAreaInsets().bottom) + Dimensions.primarySpacing;
  return (
    <SectionList
      {...addTestID(testID)}
      sections={sections}
      keyExtractor={({ externalID }) => externalID}
      renderItem={({ item }) => renderRow(item)}
      renderSectionHeader={({ section: { title } }) =>
        title ? <SectionHeader title={title} style={titleStyle} /> : null
      }
      ItemSeparatorComponent={TinyDivider}
      ListEmptyComponent={whenEmpty}
      initialNumToRender={24}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom }}
    />
  );
}

const styles = StyleSheet.create({ nothing: { textAlign: "center", padding: Dimensions.sectionSpacing } });
