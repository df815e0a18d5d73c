import { useConvertPriceToAlphabeticalForm } from "src/api/settings";
import { AdExtraFieldsKeys, type CategoryField, CategoryFieldValueType, describeMoney } from "src/domain";
import type { RangeProps } from "src/generic";

/** What may be typed as a bound of the field, and for money the text beneath it. */
export function useBoundProps({
  attribute,
  valueType,
}: CategoryField): Pick<RangeProps, "allowDecimals" | "captionFormatter"> {
  const spellPrice = useConvertPriceToAlphabeticalForm();
  return {
    allowDecimals: valueType === CategoryFieldValueType.FLOAT,
    captionFormatter: (bound, i18n) =>
      spellPrice && bound !== null && attribute === AdExtraFieldsKeys.PRICE
        ? spellPrice(bound, i18n)
        : describeMoney(attribute, bound),
  };
}
