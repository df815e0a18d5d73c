import { useBrandName, useDeliveryConfig } from "src/api/settings";
import { _ } from "src/core";
import { DeliveryForm, type DeliveryFormValues } from "src/delivery/sellForm";
import { DeliveryInfoUtils } from "src/domain";
import { BackHeader, FormScreen, RowEndButton, useDefaultForm } from "src/generic";
import { useNavigateToDeliveryPricing, useNavigateToReviewSellerDetails } from "src/navigation";
import { useDraftAdDeliveryInformation } from "../hooks";

function DeliveryDetailsHeader() {
  const { deliveryPricingURL } = useDeliveryConfig();
  const openPricing = useNavigateToDeliveryPricing();
  const pricingButton = (
    <RowEndButton status="info" onPress={() => openPricing()}>
      {_("See Pricing")}
    </RowEndButton>
  );
  return (
    <BackHeader
      title={_("{brandName} Delivery", { brandName: useBrandName() })}
      accessoryRight={deliveryPricingURL ? pricingButton : undefined}
    />
  );
}

export default function DeliveryDetailsScreen() {
  const information = useDraftAdDeliveryInformation();
  const { form } = useDefaultForm<DeliveryFormValues>(
    DeliveryInfoUtils.mapDraftAdDeliveryInfoToFormValues(information),
  );
  const navigateToReview = useNavigateToReviewSellerDetails();
  const submit = form.handleSubmit(() => navigateToReview());
  return (
    <FormScreen
      header={<DeliveryDetailsHeader />}
      submitButtonText={_("Next")}
      onSubmit={() => void submit()}
    >
      <DeliveryForm form={form} />
    </FormScreen>
  );
}
