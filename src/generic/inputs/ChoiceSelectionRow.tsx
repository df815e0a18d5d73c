import { Fragment } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Button, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import type { Choice, ChoiceValue } from "../rows";

interface ChoiceSelectionRowProps<Value extends ChoiceValue> {
  choices: readonly Choice<Value>[];
  selectedValue: readonly Value[];
  onChange: (choice: Choice<Value>) => void;
  /** What is chosen here. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** Choices side by side in one bar. */
export function ChoiceSelectionRow<Value extends ChoiceValue>({
  choices,
  selectedValue,
  onChange,
  accessibilityLabel,
  style,
}: ChoiceSelectionRowProps<Value>) {
  const theme = useTheme();
  const hasRoom = choices.length <= 3;
  const isSelected = (choice?: Choice<Value>) => choice !== undefined && selectedValue.includes(choice.value);
  return (
    <View
      {...addTestID("choiceSelectionRow")}
      role="group"
      accessibilityLabel={accessibilityLabel}
      style={[styles.row, { backgroundColor: theme["background-basic-color-2"] }, style]}
    >
      {choices.map((choice, index) => {
        const selected = isSelected(choice);
        const isLast = index === choices.length - 1;
        const state = selected ? "-active" : "";
        return (
          <Fragment key={choice.label}>
            <Button
              {...addTestID(`choiceSelectionRowButton-${choice.label}`)}
              appearance="ghost"
              size="medium"
              aria-pressed={selected}
              accessibilityLabel={choice.label}
              onPress={() => onChange(choice)}
              style={[
                styles.button,
                hasRoom && styles.asWideAsOthers,
                index === 0 && styles.first,
                isLast && styles.last,
                { backgroundColor: theme[`color-segmented-control-background${state}`] },
              ]}
            >
              {() => (
                <Text
                  category={selected ? "s2" : "p2"}
                  numberOfLines={1}
                  style={{ color: theme[`color-segmented-control-text${state}`] }}
                >
                  {choice.label}
                </Text>
              )}
            </Button>
            {!isLast && !selected && !isSelected(choices[index + 1]) && (
              <View style={[styles.separator, { backgroundColor: theme["background-basic-color-4"] }]} />
            )}
          </Fragment>
        );
      })}
    </View>
  );
}

const { borderRadius } = Dimensions;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", borderRadius },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    height: "100%",
    borderRadius: 0,
    borderWidth: 0,
    paddingHorizontal: 4,
  },
  asWideAsOthers: { flexBasis: 0 },
  first: { borderStartStartRadius: borderRadius, borderEndStartRadius: borderRadius },
  last: { borderStartEndRadius: borderRadius, borderEndEndRadius: borderRadius },
  separator: { width: 1, height: "50%" },
});
