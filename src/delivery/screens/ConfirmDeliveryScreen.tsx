import { StackActions } from "@react-navigation/native";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { AdUtils, DeliveryServiceType } from "src/domain";
import { FormScreen, LoadingOverlayWithText } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { useAddBuyerDeliveryOrder, useIsCreatingDeliveryRequest } from "../buying";
import { BuyWithDeliveryHeader } from "../components/request/BuyWithDeliveryHeader";
import { DeliveryRequestReview } from "../components/request/DeliveryRequestReview";

export default function ConfirmDeliveryScreen() {
  const { ad, addressID, personalDetails } = useRouteParams(MainRoutes.CONFIRM_DELIVERY);
  const navigation = useNavigation();
  const isPlacing = useIsCreatingDeliveryRequest();
  const addOrder = useAddBuyerDeliveryOrder();
  const backToForm = () => {
    if (!isPlacing) {
      navigation.goBack();
    }
  };
  useBackButtonHandler(backToForm);
  const leaveFlow = () => navigation.dispatch(StackActions.pop(2));
  const placeOrder = () =>
    addOrder({
      adExternalID: ad.externalID,
      addressID,
      name: personalDetails.name,
      phone: personalDetails.phone,
      altPhone: personalDetails.altPhone ?? undefined,
      notes: personalDetails.notes ?? undefined,
      deliveryType:
        (AdUtils.isFullAd(ad) && ad.deliveryInformation?.deliveryType) ||
        DeliveryServiceType.SERVICE_DELIVERY,
    });
  return (
    <>
      <FormScreen
        header={<BuyWithDeliveryHeader title={_("Confirm delivery")} active onCancel={leaveFlow} />}
        submitButtonText={_("Place the order")}
        disabled={isPlacing}
        onSubmit={placeOrder}
      >
        <DeliveryRequestReview
          ad={ad}
          addressID={addressID}
          personalDetails={personalDetails}
          onEdit={backToForm}
        />
      </FormScreen>
      {isPlacing && <LoadingOverlayWithText loadingText={_("Placing Order...")} />}
    </>
  );
}
