import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Icon, Text } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";

const Reason = ({ icon, title, description }: { icon: IconName; title: string; description: string }) => (
  <View style={styles.reason}>
    <Icon name={icon} width={48} height={48} />
    <View style={styles.texts}>
      <Text category="s1">{title}</Text>
      <Text category="p2" appearance="hint">
        {description}
      </Text>
    </View>
  </View>
);

/** What a seller who switched delivery off is missing. */
export function DeliveryPromotion() {
  const brandName = useBrandName();
  return (
    <View style={styles.promotion}>
      <View>
        <Text category="h6" role="heading">
          {_("Why Go With {brandName} Delivery?", { brandName })}
        </Text>
        <Text category="p2" appearance="hint">
          {_("Enjoy a safer experience where you can track your orders and sell items faster.")}
        </Text>
      </View>
      <Reason
        icon={Icons.DELIVERY_PROMOTION_LINE1}
        title={_("Sell Faster")}
        description={_("Increase the chance of selling your items using {brandName} delivery. Go further!", {
          brandName,
        })}
      />
      <Reason
        icon={Icons.DELIVERY_PROMOTION_LINE2}
        title={_("Safer")}
        description={_("There’s no need for direct contact with your customer. Stay safe!")}
      />
      <Reason
        icon={Icons.DELIVERY_PROMOTION_LINE3}
        title={_("Online Tracking")}
        description={_(
          "Monitor the order status from your account.From your doorstep to the point of drop off!",
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  promotion: { gap: Dimensions.contentSpacing },
  reason: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  texts: { flex: 1 },
});
