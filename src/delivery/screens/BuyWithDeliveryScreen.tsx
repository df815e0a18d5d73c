import { _ } from "src/core";
import { FormScreen, useKeptForm } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { useUserProfile } from "src/session";
import { BuyWithDeliveryHeader } from "../components/request/BuyWithDeliveryHeader";
import { RequestDeliveryForm, type RequestValues } from "../components/request/RequestDeliveryForm";

export default function BuyWithDeliveryScreen() {
  const { ad } = useRouteParams(MainRoutes.BUY_WITH_DELIVERY);
  const navigation = useNavigation();
  const profile = useUserProfile();
  const { form } = useKeptForm<RequestValues>(`deliveryOrder/${ad.externalID}`, {
    deliveryAddressID: null,
    name: profile?.name ?? "",
    phone: profile?.phoneNumber ?? "",
    altPhone: "",
    notes: "",
  });
  const review = () => {
    const { deliveryAddressID: addressID, name, phone, altPhone, notes } = form.getValues();
    if (addressID) {
      const personalDetails = { name, phone, altPhone: altPhone || null, notes: notes || null };
      navigation.navigate(MainRoutes.CONFIRM_DELIVERY, { ad, addressID, personalDetails });
    }
  };
  return (
    <FormScreen
      header={
        <BuyWithDeliveryHeader title={_("Buy with delivery")} active={false} onCancel={navigation.goBack} />
      }
      submitButtonText={_("Next")}
      disabled={!form.formState.isValid}
      onSubmit={review}
    >
      <RequestDeliveryForm ad={ad} form={form} />
    </FormScreen>
  );
}
