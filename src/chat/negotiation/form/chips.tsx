import { ScrollView, StyleSheet, View } from "react-native";
import { _, formatNumber } from "src/core";
import { useStrip } from "src/generic";
import { Chip, Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions } from "src/theme";
import { useFormattedPrice } from "../../hooks";
import { getSuggestedPrices } from "../rating";

interface PriceSuggestionsProps {
  adPrice?: number;
  activePrice?: number;
  setActivePrice: (price: number) => void;
}

export function PriceSuggestions({ adPrice, activePrice, setActivePrice }: PriceSuggestionsProps) {
  const styles = useThemedStyles(createStyles);
  const { ref } = useStrip().strip;
  return (
    <ScrollView
      ref={ref}
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.row}
    >
      {(adPrice ? getSuggestedPrices(adPrice) : []).map((price) => (
        <Chip
          key={price}
          testID="suggestedPrice"
          selected={price === activePrice}
          onPress={() => setActivePrice(price)}
        >
          {formatNumber(price)}
        </Chip>
      ))}
    </ScrollView>
  );
}

export function PreviousOffers({ rejectedOffer = 0, sellersOffer = 0 }) {
  const styles = useThemedStyles(createStyles);
  const [rejected, sellers] = [useFormattedPrice(rejectedOffer), useFormattedPrice(sellersOffer)];
  return (
    <View testID="previousOffers" style={[styles.row, styles.wrapping]}>
      {rejectedOffer > 0 && (
        <View style={styles.offer}>
          <Text category="s2">{rejected}</Text>
          <Text category="c1" style={styles.rejected}>
            {_("rejected")}
          </Text>
        </View>
      )}
      {sellersOffer > 0 && (
        <View style={styles.offer}>
          <Text category="c1">{_("Seller's offer:")}</Text>
          <Text category="s2">{sellers}</Text>
        </View>
      )}
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    scroller: { flexGrow: 0 },
    row: { flexDirection: "row", gap: Dimensions.ternarySpacing, paddingVertical: Dimensions.elementSpacing },
    wrapping: { flexWrap: "wrap" },
    offer: {
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.elementSpacing,
      paddingVertical: Dimensions.elementSpacing,
      paddingHorizontal: Dimensions.secondarySpacing,
      borderRadius: 16,
      backgroundColor: theme["background-basic-color-3"],
    },
    rejected: { color: theme.red_06, textTransform: "uppercase" },
  });
