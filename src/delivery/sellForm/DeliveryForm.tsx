import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { selectEnableSelfDelivery } from "src/api";
import { useBrandName, useDeliveryConfig } from "src/api/settings";
import { _, addTestID, useSelector } from "src/core";
import { DeliveryServiceType } from "src/domain";
import { Divider, Text, Toggle } from "src/kit";
import { selectDraftAdResource, useDraftAdDeliveryInfoValue, useUpdateDraftAdKey } from "src/posting";
import { Dimensions } from "src/theme";
import { DeliveryFormFields } from "./DeliveryFormFields";
import { DeliveryPromotion } from "./DeliveryPromotion";
import { DeliveryProvidersField } from "./DeliveryProvidersField";
import type { DeliveryFormProps } from "./types";

interface DeliverySectionHeaderProps {
  deliveryEnabled: boolean;
  onDeliveryToggled: (isEnabled: boolean) => void;
}

function DeliverySectionHeader({ deliveryEnabled, onDeliveryToggled }: DeliverySectionHeaderProps) {
  const title = _("{brandName} Delivery", { brandName: useBrandName() });
  const { subtitle } = useDeliveryConfig();
  const offersSelfDelivery = useSelector(selectEnableSelfDelivery);
  return (
    <View style={styles.header}>
      <View style={styles.titles}>
        <Text category="h6">{title}</Text>
        <Text category="p2" appearance="hint">
          {offersSelfDelivery ? _("Increase the chance of selling your items.") : subtitle}
        </Text>
      </View>
      <Toggle
        {...addTestID("deliveryToggle")}
        accessibilityLabel={title}
        checked={deliveryEnabled}
        onChange={onDeliveryToggled}
      />
    </View>
  );
}

function EnabledBody({ form }: DeliveryFormProps) {
  const offersSelfDelivery = useSelector(selectEnableSelfDelivery);
  const isByService = useDraftAdDeliveryInfoValue("deliveryType") === DeliveryServiceType.SERVICE_DELIVERY;
  return (
    <>
      {offersSelfDelivery && <DeliveryProvidersField form={form} />}
      {(isByService || !offersSelfDelivery) && <DeliveryFormFields form={form} />}
    </>
  );
}

/** Lets the seller describe how the ad is delivered, or switch delivery off. Writes into the draft at once. */
export function DeliveryForm({ form }: DeliveryFormProps) {
  // It is offered to whoever was not asked yet, and stays off where the seller wanted none.
  const isRefused = useSelector((state) => selectDraftAdResource(state)?.deliveryInformation === null);
  const [deliveryEnabled, setDeliveryEnabled] = useState(!isRefused);
  const updateDraft = useUpdateDraftAdKey();
  const toggle = (isEnabled: boolean) => {
    setDeliveryEnabled(isEnabled);
    if (!isEnabled) {
      updateDraft("deliveryInformation", null);
      form.reset({});
    }
  };
  return (
    <View style={styles.section}>
      <DeliverySectionHeader deliveryEnabled={deliveryEnabled} onDeliveryToggled={toggle} />
      <Divider appearance="tiny" />
      {deliveryEnabled ? <EnabledBody form={form} /> : <DeliveryPromotion />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Dimensions.contentSpacing },
  header: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  titles: { flex: 1 },
});
