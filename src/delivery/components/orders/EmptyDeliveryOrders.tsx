import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { DeliveryOrderState } from "src/domain";
import { Button, Icon, Text } from "src/kit";
import { useNavigateToKnowMoreAboutDelivery } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

interface EmptyMessage {
  title: string;
  description: string;
}

export const useEmptyOrdersMessage = (state: DeliveryOrderState): EmptyMessage => ({
  title:
    state === DeliveryOrderState.ACTIVE
      ? _("You don’t have any active orders!")
      : _("You don’t have any archived orders!"),
  description: _("Buy now any item that is eligible for delivery & receive it to your doorstep."),
});

export const useEmptySellingOrdersMessage = (state: DeliveryOrderState): EmptyMessage => ({
  ...useEmptyOrdersMessage(state),
  description: _("Sell now any item that is eligible for delivery & receive your money to your doorstep."),
});

export function EmptyDeliveryOrders({ title, description }: EmptyMessage) {
  const explain = useNavigateToKnowMoreAboutDelivery();
  return (
    <View {...addTestID("emptyDeliveryOrdersLayout")} style={styles.empty}>
      <Icon name={Icons.EMPTY_DELIVERY_ORDERS} width={181} height={138} />
      <Text category="h5" style={styles.centred} {...addTestID("emptyDeliveryOrdersTitle")}>
        {title}
      </Text>
      <Text category="p2" style={styles.centred} {...addTestID("emptyDeliveryOrdersDescription")}>
        {description}
      </Text>
      <Button appearance="outline" onPress={() => explain()}>
        {_("Know more")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
  },
  centred: { textAlign: "center" },
});
