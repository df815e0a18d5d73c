import { StackActions } from "@react-navigation/native";
import { useAdOfPage } from "src/ad";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { AdUtils, DeliveryServiceType } from "src/domain";
import { FormScreen, LoadingOverlayWithText, useHasBeenSeen } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { useAddBuyerDeliveryOrder, useIsCreatingDeliveryRequest } from "../buying";
import { BuyWithDeliveryHeader } from "../components/request/BuyWithDeliveryHeader";
import { DeliveryRequestReview } from "../components/request/DeliveryRequestReview";

export default function ConfirmDeliveryScreen() {
  const { ad: chosen, addressID, personalDetails } = useRouteParams(MainRoutes.CONFIRM_DELIVERY);
  const ad = useAdOfPage(chosen.externalID, chosen);
  const navigation = useNavigation();
  const isPlacing = useIsCreatingDeliveryRequest();
  const hasSeenPrice = useHasBeenSeen(String(ad.price));
  const addOrder = useAddBuyerDeliveryOrder();
  const backToForm = () => {
    if (!isPlacing) {
      navigation.goBack();
    }
  };
  useBackButtonHandler(backToForm);
  const leaveFlow = () => navigation.dispatch(StackActions.pop(2));
  const placeOrder = () => {
    const { name, phone, altPhone, notes } = personalDetails;
    const deliveryType =
      (AdUtils.isFullAd(ad) && ad.deliveryInformation?.deliveryType) || DeliveryServiceType.SERVICE_DELIVERY;
    const { externalID: adExternalID, price } = ad;
    addOrder(
      {
        adExternalID,
        addressID,
        name,
        phone,
        altPhone: altPhone ?? undefined,
        notes: notes ?? undefined,
        deliveryType,
      },
      price,
    );
  };
  return (
    <>
      <FormScreen
        header={<BuyWithDeliveryHeader title={_("Confirm delivery")} active onCancel={leaveFlow} />}
        submitButtonText={_("Place the order")}
        disabled={isPlacing || !hasSeenPrice}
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
