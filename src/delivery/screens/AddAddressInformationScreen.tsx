import { StyleSheet } from "react-native";
import { useIsResourceCreationInLoadingState } from "src/api";
import { useDeliveryConfig } from "src/api/settings";
import { _, BRANDING, i18n, Resource } from "src/core";
import { type AddressInformation, AddressInfoUtils } from "src/domain";
import {
  FormScreen,
  type FormStore,
  LocationAutoCompleteInput,
  type NamedLocation,
  requiredLabel,
  TextFormFieldInput,
  useAddressFormField,
  useCityFormField,
  useKeptForm,
  useNoteFormField,
} from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { useEditAddress, useSubmitAddress } from "../addresses";
import { AddAddressInformationHeader } from "../components/titledHeaders";
import type { AddressPayload } from "../types";

interface AddressValues {
  name: string;
  city: NamedLocation | null;
  addressLineOne: string;
  addressLineTwo: string;
  note: string;
}

function toFormValues(address?: AddressInformation): AddressValues {
  const path = address?.locationPath ?? [];
  const cityName = AddressInfoUtils.getAddressLocationName(path[BRANDING.cityLevel], i18n.language);
  return {
    name: address?.name ?? "",
    // The address may lie in a place below its city, and stays there until a city is chosen.
    city: cityName ? { name: cityName, externalID: path.at(-1)?.externalID } : null,
    addressLineOne: address?.addressLineOne ?? "",
    addressLineTwo: address?.addressLineTwo ?? "",
    note: address?.notes ?? "",
  };
}

const toPayload = (values: AddressValues): AddressPayload => ({
  name: values.name,
  address_line_one: values.addressLineOne,
  address_line_two: values.addressLineTwo,
  location: values.city?.externalID ?? "",
  notes: values.note,
});

function AddressFields({ form }: { form: FormStore<AddressValues> }) {
  const { addressLine1Placeholder, addressLine2Placeholder } = useDeliveryConfig();
  return (
    <>
      <TextFormFieldInput
        {...useAddressFormField(form, "name")}
        label={requiredLabel(i18n, _("Address name"), true)}
        placeholder={_("Enter the name of the address")}
        testID="addressNameInput"
      />
      <LocationAutoCompleteInput
        {...useCityFormField(form, "city")}
        level={BRANDING.cityLevel}
        label={requiredLabel(i18n, _("City and Area"), true)}
        placeHolder={_("Enter your city")}
        testID="cityInput"
      />
      <TextFormFieldInput
        {...useAddressFormField(form, "addressLineOne")}
        label={requiredLabel(i18n, _("Address line 1"), true)}
        placeholder={addressLine1Placeholder}
        testID="addressInput"
      />
      <TextFormFieldInput
        {...useAddressFormField(form, "addressLineTwo")}
        label={requiredLabel(i18n, _("Address line 2"), true)}
        placeholder={addressLine2Placeholder}
        testID="addressInput"
      />
      <TextFormFieldInput
        {...useNoteFormField(form, "note")}
        label={_("Notes")}
        placeholder={_("Notes")}
        multiline
        textStyle={styles.notes}
        testID="addressNote"
      />
    </>
  );
}

/** Adds an address, or edits the one that the route brings. */
export default function AddAddressInformationScreen() {
  const { addressData } = useRouteParams(MainRoutes.ADD_ADDRESS_INFORMATION);
  const { form, disabled } = useKeptForm<AddressValues>(
    `address/${addressData?.id}`,
    toFormValues(addressData),
  );
  const isSaving = useIsResourceCreationInLoadingState(Resource.ADDRESS_INFORMATION);
  const submit = useSubmitAddress();
  const edit = useEditAddress();
  const save = form.handleSubmit((values) =>
    addressData ? edit(toPayload(values), addressData.id, addressData.isDefault) : submit(toPayload(values)),
  );
  return (
    <FormScreen
      header={<AddAddressInformationHeader />}
      innerContainerStyle={styles.fields}
      submitButtonText={_("Save Address")}
      disabled={disabled || isSaving}
      onSubmit={() => void save()}
    >
      <AddressFields form={form} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  fields: { gap: Dimensions.elementSpacing },
  notes: { height: 104, textAlignVertical: "top" },
});
