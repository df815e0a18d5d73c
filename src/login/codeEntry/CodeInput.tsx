import { type ReactNode, useEffect, useRef, useState } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, nextLayout, transformArabicNumbersToEnglish } from "src/core";
import { ErrorCaption } from "src/generic/inputs";
import { Icon, Input, type InputHandle, Text, type Theme, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions, Icons, useAdjustedSize } from "src/theme";
import { VERIFICATION_CODE_LENGTH } from "../constants";

interface CellState {
  isFocused: boolean;
  isValid: boolean | null;
  disabled: boolean;
}

interface CodeInputProps {
  value: string;
  onChange: (code: string) => void;
  isValid: boolean | null;
  errorCaption?: string;
  disabled: boolean;
  cellCount?: number;
  style?: StyleProp<ViewStyle>;
}

const WIDTH = 76;
const HEIGHT = 60;
const CURSOR = "|";
const EMPTY = "-";

const readDigits = (text: string) => transformArabicNumbersToEnglish(text).replace(/\D/g, "");

function getCellLook(theme: Theme, { isFocused, isValid, disabled }: CellState): ViewStyle {
  if (disabled) {
    return { backgroundColor: theme.grey_02, borderColor: theme["color-basic-disabled-border"] };
  }
  if (isValid === false) {
    return { borderColor: theme["color-danger-default"] };
  }
  return isFocused
    ? { borderColor: theme["color-input-focus-border"], borderWidth: 3 }
    : { borderColor: theme["color-basic-input-border"] };
}

function Failure({ caption }: { caption?: string }) {
  const theme = useTheme();
  const { iconSecondary } = Dimensions;
  return (
    <View style={styles.failure}>
      <Icon
        name={Icons.ALERT_CIRCLE_OUTLINE}
        width={iconSecondary}
        height={iconSecondary}
        fill={theme["color-danger-default"]}
      />
      <View style={styles.caption}>
        <ErrorCaption text={caption} />
      </View>
    </View>
  );
}

/**
 * A cell for each digit, from left to right in every language. What takes the digits is one input without a look of its
 * own, so that the system can offer a received code and a pasted one fills all cells.
 */
export function CodeInput({
  value,
  onChange,
  isValid,
  errorCaption,
  disabled,
  cellCount = VERIFICATION_CODE_LENGTH,
  style,
}: CodeInputProps) {
  const theme = useTheme();
  const input = useRef<InputHandle>(null);
  const [hasFocus, setFocus] = useState(false);
  const size = { width: useAdjustedSize(WIDTH), height: useAdjustedSize(HEIGHT) };

  const isComplete = value.length === cellCount;
  useEffect(() => {
    if (isComplete) {
      input.current?.blur();
    }
  }, [isComplete]);
  useEffect(() => {
    if (isValid === false) {
      // Until then Android takes the field for disabled, as it was while the code was checked.
      void nextLayout().then(() => input.current?.focus());
    }
  }, [isValid]);

  const renderCells = (renderCell: (index: number) => ReactNode) =>
    Array.from({ length: cellCount }, (_unused, index) => renderCell(index));
  const clearFrom = (index: number) => {
    onChange(value.slice(0, index));
    input.current?.focus();
  };
  return (
    <View style={style}>
      <View>
        <View aria-hidden style={styles.row}>
          {renderCells((index) => {
            const isFocused = hasFocus && index === value.length;
            const look = getCellLook(theme, { isFocused, isValid, disabled });
            return (
              <View key={index} style={[styles.cell, size, look]}>
                <Text category="h4" appearance={value[index] ? "default" : "hint"}>
                  {value[index] ?? (isFocused ? CURSOR : EMPTY)}
                </Text>
              </View>
            );
          })}
        </View>
        <Input
          {...addTestID("codeField")}
          ref={input}
          accessibilityLabel={_("Confirmation code")}
          value={value}
          onChangeText={(text) => onChange(readDigits(text).slice(0, cellCount))}
          onFocus={() => setFocus(true)}
          onBlur={() => setFocus(false)}
          disabled={disabled}
          status={isValid === false ? "danger" : "basic"}
          autoFocus
          autoComplete="one-time-code"
          inputMode="numeric"
          caretHidden
          style={styles.input}
          inputStyle={styles.unseen}
          textStyle={styles.unseenText}
        />
        {/* An empty cell lets the press through to the input and its menu for pasting. */}
        <View aria-hidden style={[styles.row, styles.above]}>
          {renderCells((index) =>
            value[index] && !disabled ? (
              <Pressable
                key={index}
                focusable={false}
                tabIndex={-1}
                style={[styles.cell, styles.clear, size]}
                onPress={() => clearFrom(index)}
              />
            ) : (
              <View key={index} style={[styles.cell, styles.clear, styles.open, size]} />
            ),
          )}
        </View>
      </View>
      {isValid === false && <Failure caption={errorCaption} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: layoutDirection.isRTL ? "row-reverse" : "row",
    justifyContent: "space-between",
    gap: Dimensions.secondarySpacing,
  },
  cell: {
    flexShrink: 1,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  input: { ...StyleSheet.absoluteFill },
  unseen: { flex: 1, borderWidth: 0, backgroundColor: "transparent" },
  unseenText: { color: "transparent" },
  above: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  clear: { borderColor: "transparent" },
  open: { pointerEvents: "none" },
  failure: { flexDirection: "row", gap: Dimensions.ternarySpacing, marginTop: Dimensions.secondarySpacing },
  caption: { flex: 1, marginTop: -Dimensions.elementSpacing },
});
