import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, useLocalizedBrandingCurrency } from "src/core";
import { LocalizedNumberInput, type LocalizedNumberInputProps } from "src/generic";
import { Text } from "src/kit";
import { system } from "src/platform/system";
import { Dimensions } from "src/theme";
import { useFormattedPrice } from "../../hooks";

/** What a price input holds. It follows the proposed amount until the person enters another one. */
export function useEnteredAmount(proposedAmount?: number) {
  const [chosen, enter] = useState<number | null>();
  const entered = chosen === undefined ? (proposedAmount ?? null) : chosen;
  return { entered, enter, amount: entered || undefined };
}

interface PriceInputProps extends Pick<LocalizedNumberInputProps, "value" | "onChange"> {
  /** For the Enter key. */
  onSubmit: () => void;
  onFocus?: () => void;
  /** Dimmed, but still usable. */
  inactive?: boolean;
}

/** An amount in the device's own format, and beneath it as it was read. */
export function PriceInput({ value, onChange, onSubmit, onFocus, inactive }: PriceInputProps) {
  const price = useFormattedPrice(value ?? 0);
  return (
    <View collapsable={false} style={[styles.row, inactive && styles.inactive]}>
      <Text category="h5">{useLocalizedBrandingCurrency()}</Text>
      <View style={styles.input}>
        <LocalizedNumberInput
          testID="priceInput"
          accessibilityLabel={_("Your offer")}
          allowDecimals
          separators={system}
          value={value}
          onChange={onChange}
          caption={value ? price : " "}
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
