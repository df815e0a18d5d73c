import { memo } from "react";
import { useDisableInternationalNumbers } from "src/api/remoteConfig";
import { _, i18n } from "src/core";
import type { Ad } from "src/domain";
import {
  type FormStore,
  PhoneNumberInput,
  requiredLabel,
  TextFormFieldInput,
  useNameFormField,
  useNoteFormField,
  usePhoneNumberFormField,
} from "src/generic";
import { Radio, Text } from "src/kit";
import { useAdjustedSize } from "src/theme";
import { type AddressFormValues, ChooseDeliveryAddress } from "../ChooseDeliveryAddress";
import { AdReview } from "./AdReview";
import { FormSection } from "./FormSection";

export interface RequestValues extends AddressFormValues {
  name: string;
  phone: string;
  altPhone: string;
  notes: string;
}

interface FormProps {
  form: FormStore<RequestValues>;
}

function PersonalDetailsFormFields({ form }: FormProps) {
  const isCountryFixed = useDisableInternationalNumbers();
  return (
    <>
      <TextFormFieldInput
        {...useNameFormField(form, "name")}
        label={requiredLabel(i18n, _("Full name"), true)}
        autoCapitalize="words"
        autoComplete="name"
        testID="fullNameInput"
      />
      <PhoneNumberInput
        {...usePhoneNumberFormField(form, "phone")}
        label={requiredLabel(i18n, _("Phone number"), true)}
        autoComplete="tel"
        disableInternationalNumbers={isCountryFixed}
        testID="phoneNumberInput"
      />
      <PhoneNumberInput
        {...usePhoneNumberFormField(form, "altPhone", { required: false })}
        label={_("Alternative number")}
        autoComplete="tel"
        disableInternationalNumbers={isCountryFixed}
        testID="alternativeNumberInput"
      />
      <TextFormFieldInput
        {...useNoteFormField(form, "notes")}
        label={_("Delivery notes")}
        multiline
        textStyle={{ height: useAdjustedSize(120), textAlignVertical: "top" }}
        testID="deliveryNotes"
      />
    </>
  );
}

const PaymentMethodsSection = () => (
  <>
    <Radio checked>{_("Cash on Delivery")}</Radio>
    <Text category="p2" appearance="hint">
      {_(
        "Once you’ve placed your order, the seller should accept it. This can take up to 2 days. You only have to pay when the courier arrives at your place.",
      )}
    </Text>
  </>
);

export const RequestDeliveryForm = memo(function RequestDeliveryForm({ ad, form }: FormProps & { ad: Ad }) {
  return (
    <>
      <FormSection>
        <AdReview ad={ad} />
      </FormSection>
      <FormSection title={_("Delivery Address")}>
        <ChooseDeliveryAddress form={form} label={_("Choose destination address *")} />
      </FormSection>
      <FormSection title={_("Personal Details")}>
        <PersonalDetailsFormFields form={form} />
      </FormSection>
      <FormSection title={_("Payment Method")}>
        <PaymentMethodsSection />
      </FormSection>
    </>
  );
});
