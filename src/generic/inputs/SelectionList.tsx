import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Chip, useTheme } from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { Dimensions } from "src/theme";
import type { Choice, ChoiceValue } from "../rows";

interface SelectionListProps<Value extends ChoiceValue> {
  choices: readonly Choice<Value>[];
  /** One value, or all that are chosen. */
  selectedValue?: Value | readonly Value[] | null;
  /** Whether the press chooses or removes is for the caller to say. */
  onChange: (choice: Choice<Value>) => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  hasError?: boolean;
}

/** Chips of which one or several are chosen. */
export function SelectionList<Value extends ChoiceValue>({
  choices,
  selectedValue,
  onChange,
  style,
  disabled,
  hasError,
}: SelectionListProps<Value>) {
  const theme = useTheme();
  const isSelected = (value: Value) =>
    Array.isArray(selectedValue) ? selectedValue.includes(value) : selectedValue === value;
  const press = (choice: Choice<Value>) => {
    onChange(choice);
    keyboard.dismiss();
  };
  return (
    <View style={[styles.list, style]}>
      {choices.map((choice) => (
        <Chip
          key={choice.label}
          {...addTestID(`singleSelectionElement-${choice.value}`)}
          size="small"
          selected={isSelected(choice.value)}
          disabled={disabled}
          onPress={() => press(choice)}
          style={hasError && { borderColor: theme["color-danger-default"] }}
        >
          {choice.label}
        </Chip>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: "row", flexWrap: "wrap", gap: Dimensions.ternarySpacing },
});
