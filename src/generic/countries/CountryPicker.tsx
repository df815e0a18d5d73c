import { useNavigation } from "@react-navigation/native";
import { StyleSheet } from "react-native";
import { _, addTestID, leftToRight, useLanguage } from "src/core";
import { Text, Touchable } from "src/kit";
import { ModalRoutes } from "src/navigation/constants";
import { layoutDirection } from "src/platform/layoutDirection";
import type { Country } from "./countries";

interface CountryPickerProps {
  value: Country;
  setValue: (country: Country) => void;
  disabled?: boolean;
}

/** Flag and calling code of a phone number's country; a press opens the list of all countries. */
export function CountryPicker({ value, setValue, disabled }: CountryPickerProps) {
  const navigation = useNavigation();
  const name = value.name[useLanguage()] ?? value.countryCode;
  return (
    <Touchable
      {...addTestID("countryPickerTrigger")}
      accessibilityLabel={_("Country: {0} +{1}", { 0: name, 1: value.callingCode })}
      hitSlop={10}
      disabled={disabled}
      onPress={() => navigation.navigate(ModalRoutes.COUNTRY_PICKER, { onSelect: setValue })}
      style={styles.trigger}
    >
      <Text {...addTestID("countryPickerFlag")}>{value.icon}</Text>
      <Text {...addTestID("countryPickerCallingCode")}>{leftToRight(`+${value.callingCode}`)}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The flag stands left of the calling code in both directions.
  trigger: { flexDirection: layoutDirection.isRTL ? "row-reverse" : "row", alignItems: "center", gap: 6 },
});
