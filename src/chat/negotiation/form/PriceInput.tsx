import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, useLocalizedBrandingCurrency } from "src/core";
import { LocalizedNumberInput, readLocalizedNumber } from "src/generic";
import { Text } from "src/kit";
import { system } from "src/platform/system";
import { Dimensions } from "src/theme";

const writeAmount = (amount?: number): string =>
  amount ? String(amount).replace(".", system.decimalSeparator) : "";

/**
 * The text of a price input, which has the device's decimal separator, and the amount that it means. It follows the
 * proposed amount until the person chooses another one.
 */
export function useAmountText(proposedAmount?: number) {
  const [chosen, setText] = useState<string>();
  const text = chosen ?? writeAmount(proposedAmount);
  return {
    text,
    setText,
    amount: readLocalizedNumber(text) || undefined,
    setAmount: (amount: number) => setText(writeAmount(amount)),
  };
}

interface PriceInputProps {
  value: string;
  setValue: (text: string) => void;
  /** For the Enter key. */
  onSubmit: () => void;
  onFocus?: () => void;
  /** Dimmed, but still usable. */
  inactive?: boolean;
}

export function PriceInput({ value, setValue, onSubmit, onFocus, inactive }: PriceInputProps) {
  return (
    <View style={[styles.row, inactive && styles.inactive]}>
      <Text category="h5">{useLocalizedBrandingCurrency()}</Text>
      <View style={styles.input}>
        <LocalizedNumberInput
          testID="priceInput"
          accessibilityLabel={_("Your offer")}
          allowDecimals
          value={value}
          onChangeText={setValue}
          onSubmitEditing={onSubmit}
          returnKeyType="send"
          onFocus={onFocus}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  input: { flex: 1 },
  inactive: { opacity: 0.5 },
});
