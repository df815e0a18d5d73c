import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useEnableSavedSearches } from "src/api";
import { _, addTestID, useSelector } from "src/core";
import type { CategoryFieldChoice } from "src/domain";
import { Button, Text } from "src/kit";
import { useRefinedSearch } from "src/search";
import { Dimensions } from "src/theme";
import { useRadiusField } from "../radius";
import { selectAllowsRadius } from "../selectors";

const MOST_BUTTONS = 3;

/** The next larger distances; nothing where a distance makes no sense. */
function useExpandSearchChoices(): readonly CategoryFieldChoice[] | undefined {
  const { field, radius } = useRadiusField();
  const allowsRadius = useSelector(selectAllowsRadius);
  return !allowsRadius || field.choices.length === 0
    ? undefined
    : field.choices.filter(({ value }) => Number(value) > radius).slice(0, MOST_BUTTONS);
}

function ExpandYourSearchButton({ choice: { value, label } }: { choice: CategoryFieldChoice }) {
  const refineSearch = useRefinedSearch();
  return (
    <Button
      {...addTestID(`expandSearchButton-${value}`)}
      appearance="outline"
      style={styles.button}
      onPress={() => refineSearch({ locationRadius: String(value), page: 1 })}
    >
      {label}
    </Button>
  );
}

const Buttons = ({ choices }: { choices: readonly CategoryFieldChoice[] }) => (
  <View style={styles.buttons}>
    {choices.map((choice) => (
      <ExpandYourSearchButton key={choice.label} choice={choice} />
    ))}
  </View>
);

/** The offer inside the no-results view. */
export const ExpandYourSearch = memo(function ExpandYourSearch() {
  const choices = useExpandSearchChoices();
  return choices ? (
    <View style={styles.offer}>
      <Text category="p2" style={styles.centred}>
        {_("Expand your search and browse in a different area")}
      </Text>
      <Buttons choices={choices} />
    </View>
  ) : null;
});

/** The offer as the last row of the results, clear of the floating save button. */
export function ExpandYourSearchFooter() {
  const choices = useExpandSearchChoices();
  const hasSaveButton = useEnableSavedSearches();
  return choices?.length ? (
    <View style={[styles.offer, styles.footer, hasSaveButton && styles.aboveSaveButton]}>
      <Text category="s1" style={styles.centred}>
        {_("Expand your search and browse in a different area")}
      </Text>
      <Buttons choices={choices} />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  offer: { alignSelf: "stretch", gap: Dimensions.secondarySpacing },
  footer: { padding: Dimensions.primarySpacing },
  aboveSaveButton: { marginBottom: 2 * Dimensions.contentSpacing },
  centred: { textAlign: "center" },
  buttons: { flexDirection: "row", gap: Dimensions.ternarySpacing },
  button: { flex: 1, paddingHorizontal: Dimensions.elementSpacing },
});
