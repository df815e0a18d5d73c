import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { type Order, OrderUtils, type PackageOffer, PackageUtils } from "src/domain";
import { type HtmlRendererProps, HtmlText } from "src/generic";
import { Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { useOfferPriceLabels } from "../../currency";
import { textStyles } from "../textStyles";

interface ChoiceFieldProps<Entry> {
  choice: Entry;
  /** Boosting this ad costs credits. */
  isBTTEnabledForFeaturedAds: boolean;
}

/** A link would take the press that is meant for the row. */
const withoutLinks = { a: ({ children }: HtmlRendererProps) => children };

function ChoiceFieldDescription({ description }: { description: string }) {
  const styles = useThemedStyles(createStyles);
  const fontSize = useAdjustedSize(14);
  return (
    <HtmlText
      html={description}
      renderers={withoutLinks}
      allowFontScaling={false}
      style={[styles.description, { fontSize }]}
    />
  );
}

function CreditInfo({ choice, isBTTEnabledForFeaturedAds }: ChoiceFieldProps<PackageOffer>) {
  if (!isBTTEnabledForFeaturedAds || !PackageUtils.isBoostToTop(choice)) {
    return null;
  }
  const creditText = _(
    "{credit, plural, one {# credit} two {# credits} other {# credits} few {# credits} many {# credits}}",
    { credit: choice.productConsumptionWeight || 1 },
  );
  return <Text category="p2">{_("1 boost = {creditText} to be used to boost the ad", { creditText })}</Text>;
}

function PackagePrice({ offer }: { offer: PackageOffer }) {
  const styles = useThemedStyles(createStyles);
  const { priceLabel, fullPriceLabel } = useOfferPriceLabels(offer);
  return fullPriceLabel ? (
    <View style={styles.prices}>
      <Text {...addTestID("Discount Price")} category="s1" status="primary">
        {priceLabel}
      </Text>
      <Text {...addTestID("Sell Price")} category="c1" appearance="hint" style={textStyles.struck}>
        {fullPriceLabel}
      </Text>
    </View>
  ) : (
    <Text {...addTestID("Sell Price")} category="s1" status="primary">
      {priceLabel}
    </Text>
  );
}

export function BuyPackageChoiceField(props: ChoiceFieldProps<PackageOffer>) {
  const styles = useThemedStyles(createStyles);
  const { label, productPackage } = props.choice;
  return (
    <View style={styles.row}>
      <View style={[styles.column, textStyles.filling]}>
        <Text category="s1">{productPackage.name}</Text>
        {label ? (
          <Text category="c2" numberOfLines={1} style={[styles.pill, styles.label]}>
            {label}
          </Text>
        ) : null}
        {productPackage.valueProposition ? (
          <ChoiceFieldDescription description={productPackage.valueProposition} />
        ) : null}
        <CreditInfo {...props} />
      </View>
      <PackagePrice offer={props.choice} />
    </View>
  );
}

const describeExpiry = (remainingDays: number) =>
  remainingDays === 0
    ? _("Package expires today")
    : _("Package expires in {remainingDays, plural, one {# day} other {# days} few {# days} many {# days}}", {
        remainingDays,
      });

export function ApplyPackageChoiceField({ choice, isBTTEnabledForFeaturedAds }: ChoiceFieldProps<Order>) {
  const styles = useThemedStyles(createStyles);
  const { name, description } = choice.productPackageOffer.productPackage;
  return (
    <View style={styles.column}>
      <Text category="s1">{name || description}</Text>
      <Text category="c2" style={[styles.pill, styles.usesLeft]}>
        {_("{availableUsages} left", { availableUsages: choice.usageLimit - choice.usages })}
      </Text>
      <CreditInfo
        choice={choice.productPackageOffer}
        isBTTEnabledForFeaturedAds={isBTTEnabledForFeaturedAds}
      />
      {choice.expiresAt ? (
        <Text category="c1" appearance="hint">
          {describeExpiry(OrderUtils.getRemainingDays(choice))}
        </Text>
      ) : null}
    </View>
  );
}

const { ternarySpacing, elementSpacing, secondarySpacing } = Dimensions;

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
    column: { alignItems: "flex-start", gap: elementSpacing },
    pill: {
      paddingHorizontal: ternarySpacing,
      paddingVertical: 2,
      borderRadius: secondarySpacing,
      overflow: "hidden",
    },
    label: { color: theme.blue_06, backgroundColor: theme.blue_02 },
    usesLeft: { backgroundColor: theme["package-credit-badge"] },
    description: { color: theme["text-hint-color"] },
    prices: { alignItems: "flex-end" },
  });
