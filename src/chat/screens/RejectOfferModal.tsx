import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { BottomScreenModal } from "src/generic";
import { RejectOffer } from "../negotiation";

export default function RejectOfferModal() {
  return (
    <BottomScreenModal accessibilityLabel={_("Ask for more")} contentStyle={styles.sheet}>
      <RejectOffer />
    </BottomScreenModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: "stretch",
  },
});
