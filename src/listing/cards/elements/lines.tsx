import { memo } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { _, addTestID, EMPTY_ARRAY, useDistance } from "src/core";
import { AdUtils, type ReadableAd } from "src/domain";
import { Image } from "src/generic";
import { Text, type TextCategory, type TextProps } from "src/kit";
import { useLocationNameFromLiteLocations } from "src/locations";
import { Dimensions, useIsNarrow } from "src/theme";
import { BLANK_TEXT } from "../../constants";
import { useAdPrice, useSecondaryPriceLabel } from "../../hooks";
import type { Styled } from "../types";

interface LineProps {
  style?: StyleProp<TextStyle>;
  category?: TextCategory;
}

interface AdLineProps extends LineProps {
  ad: ReadableAd;
}

/** A browser gives a lone tab no line. */
export const keepLine = (text: string): string => (text === BLANK_TEXT ? "\u00A0" : text);

interface PriceProps extends Styled {
  ad: ReadableAd;
  placeholder?: string;
  textCategory?: TextCategory;
}

export const Price = memo(function Price({ ad, style, placeholder, textCategory = "s1" }: PriceProps) {
  const price = useAdPrice(ad, placeholder);
  const secondaryPrice = useSecondaryPriceLabel(ad, "");
  if (!price) {
    return null;
  }
  return (
    <View style={[styles.price, style]}>
      <Text
        category={textCategory}
        status="primary"
        numberOfLines={1}
        style={styles.amount}
        {...addTestID("price")}
      >
        {keepLine(price)}
      </Text>
      {secondaryPrice !== "" && (
        <Text
          category="c2"
          appearance="hint"
          numberOfLines={1}
          style={styles.secondaryPrice}
          {...addTestID("secondaryPriceText")}
        >
          {secondaryPrice}
        </Text>
      )}
    </View>
  );
});

export const NegotiableTag = ({ style, category = "c2" }: LineProps) => (
  <Text category={category} appearance="hint" numberOfLines={1} style={style}>
    {_("Negotiable")}
  </Text>
);

export const Title = ({
  title,
  style,
  numberOfLines = 1,
  category = "s2",
}: LineProps & { title: string; numberOfLines?: number }) => (
  <Text category={category} numberOfLines={numberOfLines} style={style} {...addTestID("adTitle")}>
    {title}
  </Text>
);

export function AdLocation({
  ad,
  style,
  category = "c1",
  appearance = "hint",
}: AdLineProps & Pick<TextProps, "appearance">) {
  const name = useLocationNameFromLiteLocations(ad.location ?? EMPTY_ARRAY);
  return (
    <Text
      category={category}
      appearance={appearance}
      numberOfLines={1}
      style={style}
      {...addTestID("location")}
    >
      {name}
    </Text>
  );
}

export function TimeSincePosted({ ad, style, category = "c1" }: AdLineProps) {
  const timeSincePosted = useDistance(1000 * Number(ad.timestamp || ad.createdAt));
  return (
    <Text category={category} appearance="hint" numberOfLines={1} style={style} {...addTestID("timestamp")}>
      {timeSincePosted && _("{timeSincePosted} ago", { timeSincePosted })}
    </Text>
  );
}

export function SellerLogo({ ad }: { ad: ReadableAd }) {
  const isNarrow = useIsNarrow();
  return AdUtils.shouldShowAgencyLogo(ad) && !isNarrow ? (
    <Image
      source={ad.agency?.logo?.url}
      resizeMode="contain"
      accessibilityLabel={ad.agency?.name}
      style={styles.logo}
      {...addTestID("agencyLogo")}
    />
  ) : null;
}

const { ternarySpacing, borderRadius } = Dimensions;

const styles = StyleSheet.create({
  price: { flexDirection: "row", alignItems: "baseline", maxWidth: "100%", marginBottom: ternarySpacing },
  amount: { flexShrink: 0 },
  secondaryPrice: { flexShrink: 1, marginStart: ternarySpacing },
  logo: { width: 90, height: 30, borderRadius },
});
