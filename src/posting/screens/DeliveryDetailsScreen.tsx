import { useBrandName, useDeliveryConfig } from "src/api/settings";
import { _ } from "src/core";
import { DeliveryForm, type DeliveryFormValues } from "src/delivery/sellForm";
import { DeliveryInfoUtils } from "src/domain";
import { BackHeader, FormScreen, useDefaultForm } from "src/generic";
import { Button } from "src/kit";
import { useNavigateToDeliveryPricing, useNavigateToReviewSellerDetails } from "src/navigation";
import { commonStyles } from "src/theme";
import { useDraftAdDeliveryInformation } from "../hooks";

function DeliveryDetailsHeader() {
  const { deliveryPricingURL } = useDeliveryConfig();
  const openPricing = useNavigateToDeliveryPricing();
  const pricingButton = (
    <Button appearance="ghost" status="info" onPress={() => openPricing()} style={commonStyles.textAtMargin}>
      {_("See Pricing")}
    </Button>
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
  const goOn = useNavigateToReviewSellerDetails();
  return (
    <FormScreen
      header={<DeliveryDetailsHeader />}
      submitButtonText={_("Next")}
      disabled={!form.formState.isValid}
      onSubmit={() => goOn()}
    >
      <DeliveryForm form={form} />
    </FormScreen>
  );
}
