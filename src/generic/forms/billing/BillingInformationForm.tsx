import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, BRANDING, EMPTY_OBJECT, i18n } from "src/core";
import { CustomerType } from "src/domain";
import { Button, Text } from "src/kit";
import { Dimensions } from "src/theme";
import { KeyboardAwareStickyFooter } from "../../formScreen";
import { PhoneNumberInput, requiredLabel, TextFormFieldInput } from "../../inputs";
import { KeyboardAwareScrollView } from "../../layout";
import { TinyDivider } from "../../rows";
import { ChoiceDropdown, type ChoiceDropdownProps } from "../ChoiceDropdown";
import { takeOver, useDefaultForm, useKeptValues } from "../core";
import {
  useAddressFormField,
  useCityFormField,
  useCustomerTypeFormField,
  useCustomerTypeFormFieldChoices,
  useEmailFormField,
  useNameFormField,
  usePhoneNumberFormField,
} from "../fields";
import { LocationAutoCompleteInput } from "../LocationAutoCompleteInput";
import type { FormStore } from "../types";
import { fillBillingForm, toBillingInformation } from "./billingValues";
import { BusinessFiled } from "./businessFields";
import type { BillingDefaultValues, BillingFormValues, SubmittedBillingInformation } from "./types";

function CustomerTypeChoiceDropdown(props: Omit<ChoiceDropdownProps<CustomerType>, "choices">) {
  return (
    <ChoiceDropdown
      label={requiredLabel(i18n, _("Customer Type"), true)}
      placeholder={_("Select a customer type")}
      testID="customerTypeDropdown"
      {...props}
      choices={useCustomerTypeFormFieldChoices()}
    />
  );
}

interface SectionProps {
  form: FormStore<BillingFormValues>;
  isBusiness: boolean;
  disabled?: boolean;
}

function Customer({ form, isBusiness, disabled }: SectionProps) {
  const customerName = useNameFormField(form, "customerName", { required: isBusiness });
  const businessName = useNameFormField(form, "businessName", { required: isBusiness });
  const email = useEmailFormField(form, "email", { required: false });
  const phoneNumber = usePhoneNumberFormField(form, "phoneNumber", { required: false });
  return (
    <>
      <TextFormFieldInput
        {...email}
        label={_("Email")}
        placeholder={_("Enter your email")}
        autoComplete="email"
        keyboardType="email-address"
        disabled={disabled}
        testID="emailInput"
      />
      <TextFormFieldInput
        {...customerName}
        label={requiredLabel(i18n, _("Customer name"), isBusiness)}
        placeholder={_("Enter your name")}
        autoCapitalize="words"
        autoComplete="name"
        disabled={disabled}
        testID="nameInput"
      />
      <TextFormFieldInput
        {...businessName}
        label={requiredLabel(i18n, _("Business Name"), isBusiness)}
        placeholder={_("Enter your business name")}
        disabled={disabled}
        testID="businessNameInput"
      />
      {isBusiness && <BusinessFiled form={form} disabled={disabled} />}
      <PhoneNumberInput
        {...phoneNumber}
        label={_("Phone Number")}
        placeholder={_("Enter your phone number")}
        autoComplete="tel"
        disabled={disabled}
      />
    </>
  );
}

function Address({ form, isBusiness, disabled }: SectionProps) {
  const address = useAddressFormField(form, "address", { required: isBusiness });
  const city = useCityFormField(form, "city", { required: isBusiness });
  return (
    <>
      <TextFormFieldInput
        {...address}
        label={requiredLabel(i18n, _("Address Line"), isBusiness)}
        placeholder={_("Enter your address")}
        disabled={disabled}
        testID="addressInput"
      />
      <LocationAutoCompleteInput
        {...city}
        level={BRANDING.cityLevel}
        label={requiredLabel(i18n, _("City"), isBusiness)}
        placeHolder={_("Enter your city")}
        disabled={disabled}
      />
    </>
  );
}

/** Shows each new record. What was typed stays, until it has been saved. */
function useStoredRecord(
  form: FormStore<BillingFormValues>,
  record: BillingDefaultValues,
  isSaved: boolean,
): void {
  useEffect(
    () => takeOver(form, fillBillingForm(record), (name) => form.getFieldState(name).isDirty),
    [form, record],
  );
  const showSaved = useEffectEvent(() => form.reset(fillBillingForm(record)));
  useEffect(() => {
    if (isSaved) {
      showSaved();
    }
  }, [isSaved]);
}

interface BillingInformationFormProps {
  defaultValues?: BillingDefaultValues;
  onSubmit: (information: SubmittedBillingInformation) => void;
  /** Whether the default values hold what was submitted last. */
  isSaved?: boolean;
  disabled?: boolean;
}

/** Who is billed, how to reach them and where they are. */
export function BillingInformationForm({
  defaultValues = EMPTY_OBJECT,
  onSubmit,
  isSaved = false,
  disabled,
}: BillingInformationFormProps) {
  const { form, disabled: hasNothingToSave } = useDefaultForm<BillingFormValues>(
    fillBillingForm(defaultValues),
  );
  useStoredRecord(form, defaultValues, isSaved);
  // While it is disabled, the saved record may still arrive and reset the form.
  useKeptValues(form, "billing", !disabled);
  const customerType = useCustomerTypeFormField(form, "customerType");
  const isBusiness = customerType.value === CustomerType.BUSINESS;
  const save = form.handleSubmit((values) => onSubmit(toBillingInformation(values, defaultValues.state)));
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <View style={styles.fill}>
      <KeyboardAwareScrollView
        footerHeight={footerHeight}
        style={styles.fill}
        contentContainerStyle={styles.content}
      >
        <CustomerTypeChoiceDropdown {...customerType} disabled={disabled} testID="customerTypeInput" />
        <Customer form={form} isBusiness={isBusiness} disabled={disabled} />
        <TinyDivider />
        <Text category="h5" role="heading" style={styles.heading}>
          {_("Customer Address")}
        </Text>
        <Address form={form} isBusiness={isBusiness} disabled={disabled} />
      </KeyboardAwareScrollView>
      <KeyboardAwareStickyFooter
        style={styles.footer}
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      >
        <Button
          {...addTestID("submitButton")}
          size="large"
          disabled={disabled || hasNothingToSave}
          onPress={() => void save()}
        >
          {_("Save")}
        </Button>
      </KeyboardAwareStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    padding: Dimensions.primarySpacing,
    paddingBottom: 5 * Dimensions.contentSpacing,
    gap: Dimensions.elementSpacing,
  },
  heading: { marginVertical: Dimensions.secondarySpacing },
  footer: { padding: Dimensions.primarySpacing },
});
