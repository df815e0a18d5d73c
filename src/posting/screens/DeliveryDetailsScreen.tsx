import { useRef } from "react";
import type { ScrollView } from "react-native";
import { useBrandName, useDeliveryConfig } from "src/api/settings";
import { _ } from "src/core";
import { DeliveryForm, type DeliveryFormValues, useDropRefusedMeasures } from "src/delivery/sellForm";
import { DeliveryInfoUtils } from "src/domain";
import { BackHeader, FormScreen, RowEndButton, useDefaultForm } from "src/generic";
import { useNavigateToDeliveryPricing, useNavigateToReviewSellerDetails } from "src/navigation";
import { interactions } from "src/platform/interactions";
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
  const dropRefusedMeasures = useDropRefusedMeasures();
  const navigateToReview = useNavigateToReviewSellerDetails();
  const scrollRef = useRef<ScrollView>(null);
  const submit = form.handleSubmit(
    () => {
      dropRefusedMeasures();
      navigateToReview();
    },
    ({ termsAcceptance, ...others }) => {
      // The terms stand last, on small phones out of sight.
      if (termsAcceptance && Object.keys(others).length === 0) {
        interactions.runAfter(() => scrollRef.current?.scrollToEnd());
      }
    },
  );
  return (
    <FormScreen
      header={<DeliveryDetailsHeader />}
      scrollRef={scrollRef}
      submitButtonText={_("Next")}
      onSubmit={() => void submit()}
    >
      <DeliveryForm form={form} />
    </FormScreen>
  );
}
