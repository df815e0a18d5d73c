import { useMemo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useBrandName } from "src/api/settings";
import { CommunicationMethod, useI18n } from "src/core";
import { SelectionList } from "src/generic/inputs";
import type { Choice } from "src/generic/rows";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";

export function useCommunicationChoices(): Choice<CommunicationMethod>[] {
  const { _ } = useI18n();
  const brandName = useBrandName();
  return useMemo(
    () => [
      { key: "PHONE", value: CommunicationMethod.PHONE, label: _("Phone") },
      { key: "CHAT", value: CommunicationMethod.CHAT, label: _("{brandName} Chat", { brandName }) },
      { key: "BOTH", value: CommunicationMethod.BOTH, label: _("Both") },
    ],
    [_, brandName],
  );
}

interface CommunicationMethodSelectionListProps {
  value: CommunicationMethod | null;
  onChange: (choice: Choice<CommunicationMethod>) => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

export function CommunicationMethodSelectionList({
  value,
  onChange,
  style,
  disabled,
}: CommunicationMethodSelectionListProps) {
  const { _ } = useI18n();
  return (
    <View style={[styles.block, style]}>
      <Text category="h5" role="heading">
        {_("Contact method")}
      </Text>
      <SelectionList
        choices={useCommunicationChoices()}
        selectedValue={value}
        onChange={onChange}
        disabled={disabled}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    marginVertical: Dimensions.primarySpacing,
    marginHorizontal: Dimensions.primarySpacing,
    gap: Dimensions.secondarySpacing,
  },
});
