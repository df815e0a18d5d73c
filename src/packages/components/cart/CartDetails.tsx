import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, useSelector } from "src/core";
import { ScrollArea, StepperInput, TinyDivider } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType } from "src/tracking";
import { updateCart } from "../../actions";
import { selectCart, selectTotalDiscountPrice } from "../../cart";
import { computePriceDiffPercentage, useExchangedPriceLabel, useOfferPriceLabels } from "../../currency";
import type { CartItem } from "../../types";
import { DiscountTag } from "../DiscountTag";
import { textStyles } from "../textStyles";

const MOST_UNITS = 5;
const QUANTITY_EVENT = createScreenTrackingEvent(PageType.CART, EventName.PACKAGES_CHANGE_QUANTITY);

export function CartEntry({ productPackageOrder: entry }: { productPackageOrder: CartItem }) {
  const dispatch = useDispatch();
  const { priceLabel, fullPriceLabel } = useOfferPriceLabels(entry);
  return (
    <View
      {...addTestID("cartEntry")}
      role="group"
      aria-label={entry.productPackage.name}
      style={styles.entry}
    >
      <DiscountTag discount={computePriceDiffPercentage(entry.discountPrice, entry.price)} />
      <View style={styles.lines}>
        <Text category="p2">{entry.productPackage.name}</Text>
        <View style={styles.row}>
          <View style={styles.prices}>
            <Text category="s1">{priceLabel}</Text>
            {fullPriceLabel ? (
              <Text category="c1" appearance="hint" style={textStyles.struck}>
                {fullPriceLabel}
              </Text>
            ) : null}
          </View>
          <StepperInput
            value={entry.quantity ?? 0}
            minValue={0}
            maxValue={MOST_UNITS}
            onChange={(quantity) => dispatch(updateCart({ ...entry, quantity }, QUANTITY_EVENT))}
          />
        </View>
      </View>
    </View>
  );
}

export function CartProducts() {
  const cart = useSelector(selectCart);
  return (
    <ScrollArea bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.products}>
      {cart.length === 0 && <Text style={styles.empty}>{_("Your cart is empty")}</Text>}
      {cart.map((entry, index) => (
        <Fragment key={entry.packageOfferID}>
          {index > 0 && <TinyDivider />}
          <CartEntry productPackageOrder={entry} />
        </Fragment>
      ))}
    </ScrollArea>
  );
}

function CartHeader() {
  const total = useExchangedPriceLabel(useSelector(selectTotalDiscountPrice));
  const itemsText = _(
    "{0, plural, zero {# items} one {# item} two {# items} other {# items} few {# items} many {# items}}",
    { 0: useSelector(selectCart).length },
  );
  return (
    <View style={[styles.row, styles.header]}>
      <Text {...addTestID("fullPrice")} category="h6" numberOfLines={1} style={textStyles.filling}>
        {total}
      </Text>
      <Text category="p2" appearance="hint" numberOfLines={1}>
        {itemsText}
      </Text>
    </View>
  );
}

export const CartDetails = () => (
  <>
    <CartHeader />
    <CartProducts />
  </>
);

const { primarySpacing, secondarySpacing, ternarySpacing, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  header: { height: 40, paddingHorizontal: primarySpacing, paddingBottom: elementSpacing },
  products: { paddingHorizontal: primarySpacing, paddingBottom: primarySpacing },
  empty: { textAlign: "center", paddingVertical: ternarySpacing },
  entry: { flexDirection: "row", gap: secondarySpacing, paddingVertical: secondarySpacing },
  lines: { flex: 1, gap: elementSpacing },
  prices: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: ternarySpacing,
  },
});
