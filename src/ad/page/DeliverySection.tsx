import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { selectMinDeliveryDays, useIsRunning } from "src/api";
import { useFresh } from "src/api/fresh";
import { useDeliveryConfig } from "src/api/settings";
import { _, addTestID, Resource, useSelector } from "src/core";
import { useBuyWithDeliveryCTA } from "src/delivery/buyButton";
import { AdUtils, DeliveryInfoUtils, DeliveryServiceType } from "src/domain";
import { renderButtonIcon } from "src/generic";
import { Button, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { IN_AD_BODY } from "../constants";
import type { AdProps } from "./adProps";
import { Section } from "./Section";

function DeliveryOffer({ ad, title, children }: AdProps & { title: string; children: ReactNode }) {
  useFresh(Resource.ACTIVE_BUYER_DELIVERY_ORDERS);
  const isLoading = useIsRunning(Resource.ACTIVE_BUYER_DELIVERY_ORDERS);
  const { text, onPress } = useBuyWithDeliveryCTA(ad, IN_AD_BODY);
  return (
    <Section title={title} {...addTestID("deliverySection")}>
      {children}
      <Button
        {...addTestID("buyWithDelivery")}
        size="large"
        appearance="outline"
        accessoryLeft={renderButtonIcon(Icons.REQUEST_DELIVERY)}
        disabled={isLoading}
        onPress={onPress}
        style={styles.button}
      >
        {isLoading ? _("Loading ...") : text}
      </Button>
    </Section>
  );
}

const SelfDeliverySection = ({ ad }: AdProps) => (
  <DeliveryOffer ad={ad} title={_("Delivery by Seller")}>
    <Text>{_("Keep in touch with seller to find out the delivery date and fees.")}</Text>
  </DeliveryOffer>
);

function ServiceDeliverySection({ ad }: AdProps) {
  const daysCount = useSelector(selectMinDeliveryDays);
  const { provider } = useDeliveryConfig();
  const waitingDays = _("{daysCount, plural, one {# Day} other {# Days} few {# Days} many {# Days}}", {
    daysCount,
  });
  return (
    <DeliveryOffer ad={ad} title={_("Delivery within {waitingDays}", { waitingDays })}>
      <Text>{_("Min. Estimated time of arrival")}</Text>
      <Text style={styles.provider}>
        {_("This delivery will be fulfilled by {0}", {
          0: DeliveryInfoUtils.getProviderName(provider, { _ }),
        })}
      </Text>
    </DeliveryOffer>
  );
}

export function DeliverySection({ ad }: AdProps) {
  const delivery = AdUtils.isFullAd(ad) && ad.deliveryInformation;
  if (!delivery) {
    return null;
  }
  return delivery.deliveryType === DeliveryServiceType.SELF_DELIVERY ? (
    <SelfDeliverySection ad={ad} />
  ) : (
    <ServiceDeliverySection ad={ad} />
  );
}

const styles = StyleSheet.create({
  provider: { marginTop: Dimensions.ternarySpacing },
  button: { marginTop: Dimensions.primarySpacing },
});
