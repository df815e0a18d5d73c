import { useEffect, useRef, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, formatNumber, i18n, type Translator } from "src/core";
import { Input, type InputProps } from "src/kit";
import { Dimensions } from "src/theme";
import { changeBound, type RangeValue, rangeComparator, settleBound } from "./rangeBounds";

export interface RangeProps {
  value: RangeValue;
  onChange: (value: RangeValue) => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
  /** Groups thousands. */
  formattable?: boolean;
  captionFormatter?: (bound: number | null, i18n: Translator) => string;
  minInputProps?: InputProps;
  maxInputProps?: InputProps;
  showLabels?: boolean;
}

const isEmpty = ({ min, max }: RangeValue) => min == null && max == null;

/** The smallest and the largest number that someone looks for. */
export function Range({
  value,
  onChange,
  style,
  testID,
  formattable = true,
  captionFormatter,
  minInputProps,
  maxInputProps,
  showLabels = true,
}: RangeProps) {
  const [bounds, setBounds] = useState(value);
  const reported = useRef(value);
  const report = (range: RangeValue) => {
    reported.current = range;
    onChange(range);
  };
  useEffect(() => {
    // The fields hold more than was reported, so only a change from elsewhere replaces them.
    if (isEmpty(value) || !rangeComparator(value, reported.current)) {
      reported.current = value;
      setBounds(value);
    }
  }, [value]);

  const renderInput = (bound: keyof RangeValue, props?: InputProps) => {
    const number = bounds[bound] ?? null;
    const change = (text: string) => {
      const { next, isReported } = changeBound(bounds, bound, text);
      setBounds(next);
      if (isReported) {
        report(next);
      }
    };
    const settle = () => {
      const next = settleBound(bounds, bound);
      setBounds(next);
      report(next);
    };
    return (
      <Input
        {...addTestID(`${bound}Input-${testID}`)}
        keyboardType="decimal-pad"
        returnKeyType={showLabels ? "done" : undefined}
        placeholder={bound === "min" ? _("Min") : _("Max")}
        accessibilityLabel={bound === "min" ? _("Min") : _("Max")}
        caption={captionFormatter?.(number, i18n) ?? ""}
        style={styles.input}
        {...props}
        value={number === null ? "" : formattable ? formatNumber(number, "") : String(number)}
        onChangeText={change}
        onBlur={settle}
      />
    );
  };
  return (
    <View style={[styles.row, style]}>
      {renderInput("min", minInputProps)}
      {renderInput("max", maxInputProps)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: Dimensions.primarySpacing },
  input: { flex: 1 },
});
