import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, CurrencyUtils, useI18n } from "src/core";
import { ChoiceSelectionRow } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import { setCurrentCurrency } from "../actions";
import { useCurrencyChoice } from "../currency";

export function CurrencySelection() {
  const dispatch = useDispatch();
  const i18n = useI18n();
  const { available, selected } = useCurrencyChoice();
  const choices = available.map((value) => ({
    label: CurrencyUtils.localize(value, i18n),
    value,
  }));
  if (choices.length < 2) {
    return null;
  }
  return (
    <View style={styles.block}>
      <Text category="s2">{_("Preferred currency")}</Text>
      <ChoiceSelectionRow
        accessibilityLabel={_("Preferred currency")}
        choices={choices}
        selectedValue={[selected]}
        onChange={({ value }) => dispatch(setCurrentCurrency(value))}
      />
    </View>
  );
}

const { primarySpacing, ternarySpacing } = Dimensions;

const styles = StyleSheet.create({
  block: { gap: ternarySpacing, paddingHorizontal: primarySpacing, paddingBottom: primarySpacing },
});
