import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, useAdjustPanKeyboard } from "src/core";
import { ChoiceType } from "src/domain";
import { type AccessoryProps, Icon, Input } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { AdMultipleEnumFieldRow } from "../page/fields/rows";
import { SectionSheet } from "../page/SectionSheet";

const searchIcon = ({ style }: AccessoryProps) => (
  <Icon name={Icons.SEARCH_OUTLINE} style={[style, styles.icon]} />
);

/** All values of a multiple-choice field, to search in. */
export default function AdMultipleEnumFieldsSectionModal() {
  const { fields, title } = useRouteParams(ModalRoutes.AD_MULTIPLE_ENUM_FIELDS_SECTION);
  const [typed, setTyped] = useState("");
  useAdjustPanKeyboard();
  const entries = fields.filter(({ label }) => label.toLowerCase().includes(typed.toLowerCase()));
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
      <View style={[styles.list, entries[0]?.choiceType === ChoiceType.CHOICE && styles.apart]}>
        <FlashList
          tabIndex={0}
          data={entries}
          getItemType={({ choiceType }) => choiceType}
          keyExtractor={({ slug }, index) => slug ?? String(index)}
          renderItem={({ item, index }) => <AdMultipleEnumFieldRow {...item} index={index} />}
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
      </View>
    </SectionSheet>
  );
}

const styles = StyleSheet.create({
  icon: { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary },
  list: { flex: 1 },
  apart: { marginTop: Dimensions.ternarySpacing },
});
