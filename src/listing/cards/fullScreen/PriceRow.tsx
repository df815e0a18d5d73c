import { StyleSheet, View } from "react-native";
import { useShouldShowRentTag } from "src/api/settings";
import { _, addTestID } from "src/core";
import { AdExtraFieldsKeys, AdUtils, type LiteAd } from "src/domain";
import { Text } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { displayValueOf, useAdPrice } from "../../hooks";
import { hasField } from "../elements/subtitleText";
import type { WithAd } from "../types";
import { DownPaymentBadge } from "./DownPaymentBadge";

const ROW_HEIGHT = 30;
const PRICE_LOOK = { category: "h5", status: "primary-basic" } as const;
const HINT_LOOK = { category: "c2", appearance: "hint" } as const;

function usePriceInfoText(ad: LiteAd): string {
  if (useShouldShowRentTag() && AdUtils.shouldShowRentalPeriod(ad)) {
    return displayValueOf(ad, AdExtraFieldsKeys.RENTAL_PERIOD);
  }
  return AdUtils.isNegotiable(ad) && !hasField(ad, AdExtraFieldsKeys.DOWN_PAYMENT) ? _("Negotiable") : "";
}

export function PriceRow({ ad }: WithAd) {
  const price = useAdPrice(ad, "");
  const info = usePriceInfoText(ad);
  return (
    <View style={[styles.row, { minHeight: useAdjustedSize(ROW_HEIGHT) }]}>
      {price !== "" && (
        <Text {...PRICE_LOOK} numberOfLines={1} style={styles.price} {...addTestID("price")}>
          {price}
        </Text>
      )}
      {info ? (
        <Text {...(price ? HINT_LOOK : PRICE_LOOK)} numberOfLines={1} style={styles.info}>
          {info}
        </Text>
      ) : (
        <DownPaymentBadge ad={ad} style={styles.downPayment} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: Dimensions.ternarySpacing },
  price: { flexShrink: 0, maxWidth: "55%" },
  info: { flex: 1 },
  downPayment: { maxWidth: "100%" },
});
