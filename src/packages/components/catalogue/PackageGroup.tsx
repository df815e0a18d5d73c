import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useIsBTTFeaturedEnabledForCategory } from "src/categories";
import { _, addTestID, useSelector } from "src/core";
import { type PackageOffer, PackageUtils } from "src/domain";
import { HorizontalFlatList, useInertProps } from "src/generic";
import { CheckBox, Card as KitCard, Text } from "src/kit";
import { Dimensions, useAdjustedWidth } from "src/theme";
import { EventName, PageSection, PageType } from "src/tracking";
import { updateCart } from "../../actions";
import { selectCartProductIds } from "../../cart";
import { computePriceDiffPercentage, useOfferPriceLabels } from "../../currency";
import { DiscountTag } from "../DiscountTag";
import { textStyles } from "../textStyles";

const { primarySpacing, ternarySpacing, elementSpacing, screenWidth } = Dimensions;

const CARD_WIDTH = 140;

const SELECT_EVENT = {
  event: EventName.PACKAGES_SELECT_PACKAGE,
  parameters: { page_type: PageType.PACKAGE_PAGE, page_section: PageSection.PACKAGE_SELECTION },
};

function useQuantityUnit(offer: PackageOffer, quantity: number): string {
  const costsCredits = useIsBTTFeaturedEnabledForCategory({ categoryExternalID: offer.categoryID });
  if (PackageUtils.isApplicableForEntireCategory(offer)) {
    return _("For all ads");
  }
  if (PackageUtils.isBoostToTop(offer) && costsCredits) {
    return _(
      "{quantity, plural, one {# Credit} two {# Credits} other {# Credits} few {# Credits} many {# Credits}}",
      {
        quantity,
      },
    );
  }
  if (PackageUtils.isEliteAd(offer)) {
    return _("{quantity} Elite", { quantity });
  }
  if (PackageUtils.isFeatureAd(offer)) {
    return _("{quantity} Featured", { quantity });
  }
  return PackageUtils.isBoostToTop(offer) || PackageUtils.isAutoBoostToTop(offer)
    ? _("Pack of {quantity}", { quantity })
    : _("{quantity, plural, one {# ad} two {# ads} other {# ads} few {# ads} many {# ads}}", { quantity });
}

/** The whole card is the control; the box only shows its state. */
const CardHeader = ({ selected, discount }: { selected: boolean; discount: number }) => (
  <View style={styles.header}>
    <View {...useInertProps(true)} style={styles.box}>
      <CheckBox {...addTestID("selectPackage")} checked={selected} />
    </View>
    <DiscountTag discount={discount} />
  </View>
);

const Card = memo(function Card({ packageOffer: offer }: { packageOffer: PackageOffer }) {
  const dispatch = useDispatch();
  const selected = useSelector((state) => selectCartProductIds(state).includes(offer.packageOfferID));
  const unit = useQuantityUnit(offer, PackageUtils.getFirstProductItem(offer)?.quantity ?? 1);
  const { priceLabel, fullPriceLabel } = useOfferPriceLabels(offer);
  const toggle = () =>
    dispatch(
      selected ? updateCart({ ...offer, quantity: 0 }) : updateCart({ ...offer, quantity: 1 }, SELECT_EVENT),
    );
  return (
    <KitCard
      {...addTestID("packagesCard")}
      role="checkbox"
      aria-checked={selected}
      aria-label={`${offer.productPackage.name}, ${priceLabel}`}
      appearance="packageOrder"
      status={selected ? "info" : "basic"}
      header={() => (
        <CardHeader
          selected={selected}
          discount={computePriceDiffPercentage(offer.discountPrice, offer.price)}
        />
      )}
      onPress={toggle}
      style={styles.card}
    >
      <View style={styles.body}>
        <Text {...addTestID("totalAds")} category="s1" style={styles.unit}>
          {unit}
        </Text>
        <Text {...addTestID("fullPrice")} category="s1" status="info-primary" style={textStyles.centred}>
          {priceLabel}
        </Text>
        <Text
          {...addTestID("discountPrice")}
          category="c1"
          appearance="hint"
          style={[textStyles.centred, fullPriceLabel ? textStyles.struck : null]}
        >
          {fullPriceLabel || " "}
        </Text>
      </View>
    </KitCard>
  );
});

const keyOf = ({ packageOfferID }: PackageOffer) => packageOfferID;
const renderCard = ({ item }: { item: PackageOffer }) => <Card packageOffer={item} />;

/** A row of offers, each of which goes into the cart or out of it with a press. */
export const PackageGroup = ({ packageOffers }: { packageOffers: readonly PackageOffer[] }) => (
  <HorizontalFlatList
    data={packageOffers}
    keyExtractor={keyOf}
    renderItem={renderCard}
    gap={ternarySpacing}
    cellWidth={useAdjustedWidth(CARD_WIDTH)}
    initialNumToRender={Math.floor(screenWidth / CARD_WIDTH) + 2}
    shouldScrollToStart
    contentContainerStyle={styles.cards}
  />
);

const styles = StyleSheet.create({
  cards: { paddingHorizontal: primarySpacing },
  card: { flexGrow: 1, paddingBottom: ternarySpacing },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: ternarySpacing,
  },
  box: { pointerEvents: "none" },
  // Millions of pounds need more of the card's width than it leaves to its content.
  body: { marginHorizontal: -ternarySpacing },
  unit: { textAlign: "center", marginBottom: elementSpacing },
});
