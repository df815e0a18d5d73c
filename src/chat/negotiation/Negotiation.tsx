import { StyleSheet } from "react-native";
import { ScrollArea } from "src/generic";
import { Dimensions } from "src/theme";
import { useFreshAd } from "../room/activeRoom";
import { BuyerNegotiation } from "./buyer/BuyerNegotiation";
import { SellerNegotiation } from "./seller/SellerNegotiation";

/** The offer panel of the active room. It follows what the chat service reports, and scrolls at large fonts. */
export function Negotiation({ isSeller }: { isSeller: boolean }) {
  useFreshAd(0);
  return (
    <ScrollArea testID="negotiation" keyboardShouldPersistTaps="handled" contentContainerStyle={styles.panel}>
      {isSeller ? <SellerNegotiation /> : <BuyerNegotiation />}
    </ScrollArea>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexGrow: 1,
    justifyContent: "space-between",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.secondarySpacing,
  },
});
