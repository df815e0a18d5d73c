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
import { PriceField, useAccessoryRenderingProps } from "./PriceField";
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

function usePriceRelatedFields(categoryID: number | null) {
  const fields = useDraftAdFields(categoryID);
  const find = (...attributes: string[]) =>
    fields.filter(({ attribute }) => attributes.includes(attribute)).at(-1);
  return {
    priceField: find(PRICE),
    priceTypeField: find(PRICE_TYPE),
    secondaryPriceField: find(SECONDARY_PRICE),
    downPaymentField: find(DOWN_PAYMENT),
    installmentPlanField: find(INSTALLMENT_PLAN),
    paymentOptions: find(PAYMENT_OPTIONS),
    rentalPeriodField: find(RENTAL_PERIOD),
    insuranceField: find(INSURANCE, INSURANCE_AMOUNT),
  };
}

function useShouldShowDownPayment(paymentOptions: CategoryField | undefined): boolean {
  const chosen = chosenValues(useDraftAdExtraFieldValue(PAYMENT_OPTIONS));
  return !paymentOptions || PAYMENT_OPTIONS_WITH_DOWNPAYMENT.some((option) => chosen.includes(option));
}

/** The category's fields about price and payment. */
export function PriceSection({ form, categoryID, isEditForm }: SellFormProps) {
  const fields = usePriceRelatedFields(categoryID);
  const withCurrency = useAccessoryRenderingProps();
  const isDownPaymentDue = useShouldShowDownPayment(fields.paymentOptions);
  useEmptyWhenHidden(fields.downPaymentField?.attribute, isDownPaymentDue);

  const renderInput = (field: CategoryField | undefined, accessory?: typeof withCurrency) =>
    field && (
      <CategoryFieldInput
        {...accessory}
        field={field}
        form={form}
        disabled={isEditForm && CategoryFieldUtils.isFieldDisabledForEdit(field)}
      />
    );
  return Object.values(fields).some(Boolean) ? (
    <>
      <SectionDivider />
      {renderInput(fields.paymentOptions)}
      {renderInput(fields.installmentPlanField)}
      <PriceField
        form={form}
        field={fields.priceField}
        priceTypeField={fields.priceTypeField}
        secondaryPriceField={fields.secondaryPriceField}
      />
      {renderInput(fields.rentalPeriodField)}
      {isDownPaymentDue && renderInput(fields.downPaymentField, withCurrency)}
      {renderInput(fields.insuranceField, withCurrency)}
    </>
  ) : null;
}

const styles = StyleSheet.create({ divider: { marginBottom: Dimensions.contentSpacing } });
