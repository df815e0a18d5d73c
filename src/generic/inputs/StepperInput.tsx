import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons, useAdjustedSize } from "src/theme";

interface StepProps {
  icon: IconName;
  label: string;
  testID: string;
  disabled: boolean;
  onPress: () => void;
}

function Step({ icon, label, testID, disabled, onPress }: StepProps) {
  const theme = useTheme();
  const border = theme[disabled ? "grey_03" : "color-basic-default"];
  return (
    <Touchable
      {...addTestID(testID)}
      accessibilityLabel={label}
      hitSlop={8}
      disabled={disabled}
      onPress={onPress}
      activeOpacity={0.5}
      style={[styles.step, { borderColor: border }]}
    >
      <Icon
        name={icon}
        width={Dimensions.iconTernary}
        height={Dimensions.iconTernary}
        fill={theme[disabled ? "grey_04" : "color-basic-default"]}
      />
    </Touchable>
  );
}

interface StepperInputProps {
  value: number;
  minValue: number;
  maxValue: number;
  onChange: (value: number) => void;
}

/** A number between a minus and a plus. */
export function StepperInput({ value, minValue, maxValue, onChange }: StepperInputProps) {
  const theme = useTheme();
  const minWidth = useAdjustedSize(10);
  const isLowest = value <= minValue;
  const [wasStepped, setStepped] = useState(false);
  const step = (by: number) => {
    setStepped(true);
    onChange(value + by);
  };
  return (
    <View style={styles.row}>
      <Step
        testID="DecreaseButton"
        icon={Icons.MINUS_OUTLINE}
        label={_("Decrease")}
        disabled={isLowest}
        onPress={() => value - 1 >= minValue && step(-1)}
      />
      <Text
        {...addTestID("Value")}
        category="s2"
        isNews={wasStepped}
        style={[styles.value, { minWidth, color: theme[isLowest ? "grey_04" : "grey_08"] }]}
      >
        {value}
      </Text>
      <Step
        testID="IncreaseButton"
        icon={Icons.PLUS_OUTLINE}
        label={_("Increase")}
        disabled={value >= maxValue}
        onPress={() => value + 1 <= maxValue && step(1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  step: { padding: 5, borderWidth: 1, borderRadius: Dimensions.borderRadius },
  // Quick presses beside it would mark it.
  value: { textAlign: "center", userSelect: "none" },
});
