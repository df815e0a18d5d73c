import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useIsResourceInErrorState } from "src/api";
import { _, BRANDING, CurrencyUtils, Resource, useI18n } from "src/core";
import { ChoiceSelectionRow } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import { setCurrentCurrency } from "../actions";
import { useSelectedCurrency } from "../currency";

export function CurrencySelection() {
  const dispatch = useDispatch();
  const i18n = useI18n();
  const selected = useSelectedCurrency();
  const hasNoRates = useIsResourceInErrorState(Resource.EXCHANGE_RATE);
  const choices = BRANDING.availableCurrencies.map((value) => ({
    label: CurrencyUtils.localize(value, i18n),
    value,
  }));
  if (choices.length < 2 || hasNoRates) {
    return null;
  }
  return (
    <View style={styles.block}>
      <Text category="s2">{_("Preferred currency")}</Text>
      <ChoiceSelectionRow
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
