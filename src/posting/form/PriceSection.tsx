import { StyleSheet } from "react-native";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  CategoryFieldUtils,
  PAYMENT_OPTIONS_WITH_DOWNPAYMENT,
} from "src/domain";
import { Divider } from "src/kit";
import { Dimensions } from "src/theme";
import { useDraftAdExtraFieldValue, useDraftAdFields } from "../hooks";
import { CategoryFieldInput } from "./CategoryFieldInput";
import { useEmptyWhenHidden } from "./draftBinding";
import { PriceField, renderCurrency } from "./PriceField";
import type { SellFormProps } from "./types";
import { chosenValues } from "./values";

const {
  PRICE,
  PRICE_TYPE,
  SECONDARY_PRICE,
  DOWN_PAYMENT,
  INSTALLMENT_PLAN,
  PAYMENT_OPTIONS,
  RENTAL_PERIOD,
  INSURANCE,
  INSURANCE_AMOUNT,
} = AdExtraFieldsKeys;

export const PRICE_ATTRIBUTES: readonly string[] = [
  PRICE,
  PRICE_TYPE,
  SECONDARY_PRICE,
  DOWN_PAYMENT,
  INSTALLMENT_PLAN,
  PAYMENT_OPTIONS,
  RENTAL_PERIOD,
  INSURANCE,
  INSURANCE_AMOUNT,
];

export const SectionDivider = () => <Divider appearance="tiny" style={styles.divider} />;

/** The category's fields about price and payment. */
export function PriceSection({ form, categoryID, isEditForm }: SellFormProps) {
  const fields = useDraftAdFields(categoryID).filter(({ attribute }) => PRICE_ATTRIBUTES.includes(attribute));
  const find = (...attributes: string[]) =>
    fields.filter(({ attribute }) => attributes.includes(attribute)).at(-1);
  const paymentOptions = chosenValues(useDraftAdExtraFieldValue(PAYMENT_OPTIONS));
  const isDownPaymentDue =
    !find(PAYMENT_OPTIONS) ||
    PAYMENT_OPTIONS_WITH_DOWNPAYMENT.some((option) => paymentOptions.includes(option));
  useEmptyWhenHidden(find(DOWN_PAYMENT)?.attribute, isDownPaymentDue);

  const renderInput = (field: CategoryField | undefined, accessory?: typeof renderCurrency) =>
    field && (
      <CategoryFieldInput
        field={field}
        form={form}
        disabled={isEditForm && CategoryFieldUtils.isFieldDisabledForEdit(field)}
        renderAccessoryLeft={accessory}
      />
    );
  return fields.length === 0 ? null : (
    <>
      <SectionDivider />
      {renderInput(find(PAYMENT_OPTIONS))}
      {renderInput(find(INSTALLMENT_PLAN))}
      <PriceField
        form={form}
        field={find(PRICE)}
        priceTypeField={find(PRICE_TYPE)}
        secondaryPriceField={find(SECONDARY_PRICE)}
      />
      {renderInput(find(RENTAL_PERIOD))}
      {isDownPaymentDue && renderInput(find(DOWN_PAYMENT), renderCurrency)}
      {renderInput(find(INSURANCE, INSURANCE_AMOUNT), renderCurrency)}
    </>
  );
}

const styles = StyleSheet.create({ divider: { marginBottom: Dimensions.contentSpacing } });
