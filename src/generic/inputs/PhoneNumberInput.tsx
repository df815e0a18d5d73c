import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { leftToRightInput, stripCountryPrefix } from "src/core";
import { Subject, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { CountryPicker, parsePhoneNumber, useCountryPicker } from "../countries";
import { TextFormFieldInput, type TextFormFieldInputProps } from "./TextFormFieldInput";

interface PhoneNumberInputProps extends Omit<TextFormFieldInputProps, "value" | "onChange"> {
  /** In international form, or empty. */
  value?: string | null;
  onChange: (phoneNumber: string) => void;
  disableInternationalNumbers?: boolean;
}

/** A phone number behind the flag and calling code of its country, which stand on the left in every language. */
export function PhoneNumberInput({
  value,
  onChange,
  disableInternationalNumbers,
  disabled,
  ...input
}: PhoneNumberInputProps) {
  const theme = useTheme();
  const [country, setCountry] = useCountryPicker(value);
  const { callingCode } = country;
  const change = useCallback(
    (text: string) => onChange(parsePhoneNumber(text, callingCode)),
    [onChange, callingCode],
  );
  const isCountryFixed = disableInternationalNumbers || disabled;
  const { accessibilityLabel, label } = input;
  const name = accessibilityLabel ?? (typeof label === "string" ? label : undefined);
  const renderPrefix = useCallback(
    () => (
      <View testID="prefixContainer" style={[styles.prefix, { borderColor: theme["text-hint-color"] }]}>
        <Subject value={name}>
          <CountryPicker value={country} setValue={setCountry} disabled={isCountryFixed} />
        </Subject>
      </View>
    ),
    [country, setCountry, isCountryFixed, name, theme],
  );
  return (
    <TextFormFieldInput
      testID="phoneNumberInput"
      {...input}
      {...{ [layoutDirection.isRTL ? "accessoryRight" : "accessoryLeft"]: renderPrefix }}
      disabled={disabled}
      value={stripCountryPrefix(value, callingCode)}
      onChange={change}
      textStyle={leftToRightInput}
      keyboardType="phone-pad"
    />
  );
}

const styles = StyleSheet.create({
  // The line stands between prefix and number.
  prefix: layoutDirection.isRTL
    ? { borderStartWidth: 1, paddingStart: 8, marginStart: 8 }
    : { borderEndWidth: 1, paddingEnd: 8, marginEnd: 8 },
});
