import { useCommercialNumberRequired, useShouldShowCommercialNumber } from "src/api/settings";
import { _, i18n, readWordsOrNumber } from "src/core";
import { requiredLabel, TextFormFieldInput } from "../../inputs";
import { useCommercialNumberFieldInput, useTaxNumberFormField } from "../fields";
import type { FormStore } from "../types";
import type { BillingFormValues } from "./types";

interface FieldProps {
  form: FormStore<BillingFormValues>;
  disabled?: boolean;
}

function VatNumberField({ form, disabled }: FieldProps) {
  const field = useTaxNumberFormField(form, "vatNumber", { required: true });
  return (
    <TextFormFieldInput
      {...field}
      onChange={(text) => field.onChange(readWordsOrNumber(text))}
      label={requiredLabel(i18n, _("Tax ID"), true)}
      placeholder={_("Enter your Tax ID")}
      disabled={disabled}
      testID="taxNumberInput"
    />
  );
}

function CommercialNumberField({ form, disabled }: FieldProps) {
  const required = useCommercialNumberRequired();
  const field = useCommercialNumberFieldInput(form, "commercialNumber", { required });
  return (
    <TextFormFieldInput
      {...field}
      onChange={(text) => field.onChange(readWordsOrNumber(text))}
      label={requiredLabel(i18n, _("Commercial number"), required)}
      placeholder={_("Enter your commercial number")}
      disabled={disabled}
      testID="commercialNumberInput"
    />
  );
}

/** What only a business is asked for. */
export function BusinessFiled(props: FieldProps) {
  const showsCommercialNumber = useShouldShowCommercialNumber();
  return (
    <>
      <VatNumberField {...props} />
      {showsCommercialNumber && <CommercialNumberField {...props} />}
    </>
  );
}
