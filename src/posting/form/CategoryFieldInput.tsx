import { type ReactElement, useState } from "react";
import { type KeyboardTypeOptions, StyleSheet, View } from "react-native";
import { useEnableKmInputWarning } from "src/api/settings";
import { _, addTestID } from "src/core";
import { AdExtraFieldsKeys, CategoryFieldUtils, CategoryFieldValueType, describeMoney } from "src/domain";
import {
  type CategoryFieldFormatters,
  NumberFormFieldInput,
  TextFormFieldInput,
  TouchableIcon,
  useCategoryFieldFormField,
} from "src/generic";
import { useTheme } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { useDraftAdExtraFieldValue, useUpdateDraftAdExtraField } from "../hooks";
import { CategoryFieldSelectionInput } from "./choiceFields";
import { useStartValue } from "./draftBinding";
import { FieldLabel, FormFieldContainer } from "./SellFormRow";
import type { FieldProps } from "./types";
import { draftValueToText, isNumberField, textToDraftValue } from "./values";

interface TextFieldProps extends FieldProps {
  /** Stands in place of an amount's own caption. */
  caption?: string;
  validationFormatter?: CategoryFieldFormatters;
  renderAccessoryLeft?: (isFocused: boolean) => ReactElement;
  /** Stands in place of the plain label. */
  label?: ReactElement;
}

const KEYBOARDS: Partial<Record<CategoryFieldValueType, KeyboardTypeOptions>> = {
  [CategoryFieldValueType.FLOAT]: "numeric",
  [CategoryFieldValueType.INTEGER]: "decimal-pad",
};

export function CategoryFieldTextInput({
  field,
  form,
  validationFormatter,
  renderAccessoryLeft,
  label,
  caption,
  ...input
}: TextFieldProps) {
  const { attribute, name, placeholder } = field;
  const binding = useCategoryFieldFormField(field, form, validationFormatter);
  const update = useUpdateDraftAdExtraField();
  const [isFocused, setFocused] = useState(false);
  const value = useDraftAdExtraFieldValue(attribute);
  useStartValue(form, attribute, draftValueToText(field, value));
  const FieldInput = isNumberField(field) ? NumberFormFieldInput : TextFormFieldInput;
  const change = (text: string) => {
    binding.onChange(text);
    update(attribute, textToDraftValue(field, text));
  };
  const fieldLabel = CategoryFieldUtils.getFieldLabel(field);
  return (
    <FormFieldContainer fieldKey={attribute} isTextInput>
      {label}
      <FieldInput
        {...binding}
        {...input}
        caption={caption ?? describeMoney(attribute, Number(value))}
        label={label ? undefined : fieldLabel}
        accessibilityLabel={fieldLabel}
        placeholder={
          placeholder || _("Enter {placeholderText}", { placeholderText: (name || attribute).toLowerCase() })
        }
        keyboardType={KEYBOARDS[field.valueType]}
        accessoryLeft={renderAccessoryLeft && (() => renderAccessoryLeft(isFocused))}
        onChange={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
    </FormFieldContainer>
  );
}

function KmFieldLabel({ field }: Pick<FieldProps, "field">) {
  const theme = useTheme();
  const navigation = useNavigation();
  return (
    <View style={styles.kmLabel}>
      <FieldLabel>{CategoryFieldUtils.getFieldLabel(field)}</FieldLabel>
      <TouchableIcon
        {...addTestID("mileageInfoButton")}
        name={Icons.INFO}
        accessibilityLabel={_("Where do I find the kilometres?")}
        fill={theme["text-hint-color"]}
        width={Dimensions.iconSecondary}
        height={Dimensions.iconSecondary}
        onPress={() => navigation.navigate(ModalRoutes.MILEAGE_INFO_MODAL)}
      />
    </View>
  );
}

const SpecialKMField = ({ field, ...props }: FieldProps) => (
  <CategoryFieldTextInput
    {...props}
    field={{ ...field, placeholder: _("Enter kilometres, eg. 42,500") }}
    label={<KmFieldLabel field={field} />}
  />
);

/** The input that suits a category field; none for a kind of value that can't be entered. */
export function CategoryFieldInput({
  renderAccessoryLeft,
  ...props
}: Pick<TextFieldProps, keyof FieldProps | "renderAccessoryLeft">) {
  const hasKmWarning = useEnableKmInputWarning();
  const { field } = props;
  if (field.choices.length > 0 || field.choiceGroups.length > 0) {
    return <CategoryFieldSelectionInput {...props} />;
  }
  if (!isNumberField(field) && field.valueType !== CategoryFieldValueType.STRING) {
    return null;
  }
  return field.attribute === AdExtraFieldsKeys.MILEAGE && hasKmWarning ? (
    <SpecialKMField {...props} />
  ) : (
    <CategoryFieldTextInput {...props} renderAccessoryLeft={renderAccessoryLeft} />
  );
}

const styles = StyleSheet.create({
  kmLabel: { flexDirection: "row", alignItems: "flex-start", gap: Dimensions.ternarySpacing },
});
