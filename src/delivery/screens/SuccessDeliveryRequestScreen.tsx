import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Screen } from "src/generic";
import { Button, Icon, Text } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

const FACE_SIZE = Dimensions.screenWidth / 3;

/** Lies on top of the buyer's orders. */
export default function SuccessDeliveryRequestScreen() {
  const navigation = useNavigation();
  return (
    <Screen style={styles.screen}>
      <Icon name={Icons.HAPPY_FACE} width={FACE_SIZE} height={FACE_SIZE} />
      <Text category="h5" role="heading" style={styles.centred}>
        {_("Your order has been placed successfully")}
      </Text>
      <Text style={styles.centred}>{_("You can track your order status from your account")}</Text>
      <Button
        {...addTestID("viewMyOrders")}
        size="large"
        style={styles.button}
        onPress={() => navigation.goBack()}
      >
        {_("View my orders")}
      </Button>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: {
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.sectionSpacing,
  },
  centred: { textAlign: "center" },
  button: { alignSelf: "stretch", marginTop: Dimensions.ternarySpacing },
});
