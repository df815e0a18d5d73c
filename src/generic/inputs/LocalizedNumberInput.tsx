import { transformArabicNumbersToEnglish } from "src/core";
import { Input, type InputProps } from "src/kit";
import { acceptLocalizedNumber, showLocalizedNumber } from "./localizedNumbers";

interface LocalizedNumberInputProps extends InputProps {
  value?: string;
  onChangeText: (value: string) => void;
  allowDecimals?: boolean;
}

/** A number in the device's own format. `readLocalizedNumber` turns its value into a number. */
export function LocalizedNumberInput({
  value,
  onChangeText,
  allowDecimals = false,
  ...input
}: LocalizedNumberInputProps) {
  const change = (text: string) => {
    const accepted = acceptLocalizedNumber(transformArabicNumbersToEnglish(text), allowDecimals);
    if (accepted !== null) {
      onChangeText(accepted);
    }
  };
  return (
    <Input
      testID="localizedInput"
      keyboardType={allowDecimals ? "decimal-pad" : "number-pad"}
      {...input}
      value={showLocalizedNumber(value, allowDecimals)}
      onChangeText={change}
    />
  );
}
