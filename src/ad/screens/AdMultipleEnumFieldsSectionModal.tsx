import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, toPlainLetters } from "src/core";
import { ChoiceType } from "src/domain";
import { List, useCoveredHeight } from "src/generic";
import { type AccessoryProps, Icon, Input } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { AdMultipleEnumFieldRow } from "../page/fields/rows";
import { SectionSheet } from "../page/SectionSheet";
import type { ChoiceEntry } from "../types";

const searchIcon = ({ style }: AccessoryProps) => (
  <Icon name={Icons.SEARCH_OUTLINE} style={[style, styles.icon]} />
);

type NumberedEntry = ChoiceEntry & { index: number };

const keyOf = ({ slug, index }: NumberedEntry) => slug ?? String(index);
const renderRow = (entry: NumberedEntry) => <AdMultipleEnumFieldRow {...entry} />;

/** All values of a multiple-choice field, to search in. */
export default function AdMultipleEnumFieldsSectionModal() {
  const { fields, title } = useRouteParams(ModalRoutes.AD_MULTIPLE_ENUM_FIELDS_SECTION);
  const [typed, setTyped] = useState("");
  const paddingBottom = useCoveredHeight();
  const entries = useMemo(() => {
    // Phones end a word that they suggest with a blank.
    const wanted = toPlainLetters(typed.trimEnd());
    return fields
      .filter(({ label }) => toPlainLetters(label).includes(wanted))
      .map((entry, index) => ({ ...entry, index }));
  }, [fields, typed]);
  const placeholder = _("Search {title}", { title });
  return (
    <SectionSheet title={title} disableKeyboardAvoidingView>
      <Input
        size="large"
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        accessoryLeft={searchIcon}
        value={typed}
        onChangeText={setTyped}
      />
      <View
        style={[styles.list, { paddingBottom }, entries[0]?.choiceType === ChoiceType.CHOICE && styles.apart]}
      >
        <List rows={entries} keyOf={keyOf} renderRow={renderRow} />
      </View>
    </SectionSheet>
  );
}

const styles = StyleSheet.create({
  icon: { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary },
  list: { flex: 1 },
  apart: { marginTop: Dimensions.ternarySpacing },
});
