import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _ } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { useFormattedPrice } from "../../hooks";
import { getPriceOfferType, HIGHEST_SHARE, isFairOffer, PriceOfferType } from "../rating";

export type FeedbackTexts = (bounds: {
  formattedMinimumPrice: string;
  formattedMaximumPrice: string;
}) => Partial<Record<PriceOfferType, string>>;

const ICONS: Partial<Record<PriceOfferType, IconName>> = {
  [PriceOfferType.LOW]: Icons.DISLIKE,
  [PriceOfferType.GOOD]: Icons.LIKE,
  [PriceOfferType.VERY_GOOD]: Icons.OK_HAND,
};

interface PriceFeedbackProps {
  adPrice?: number;
  activePrice?: number;
  minimumPrice?: number;
  getTitleText: FeedbackTexts;
  getSubtitleText: FeedbackTexts;
  style?: StyleProp<ViewStyle>;
}

/** Says how an amount compares with the ad's price. */
export const PriceFeedback = memo(function PriceFeedback({
  adPrice = 0,
  activePrice,
  minimumPrice = 0,
  getTitleText,
  getSubtitleText,
  style,
}: PriceFeedbackProps) {
  const theme = useTheme();
  const rating = getPriceOfferType(adPrice, activePrice, minimumPrice);
  const bounds = {
    formattedMinimumPrice: useFormattedPrice(minimumPrice),
    formattedMaximumPrice: useFormattedPrice(adPrice * HIGHEST_SHARE + 1),
  };
  const subtitle =
    rating === PriceOfferType.LOW
      ? _("SIMILAR PRODUCTS IN YOUR PRICE RANGE")
      : getSubtitleText(bounds)[rating];
  const backgroundColor = isFairOffer(rating) ? theme.teal_06 : theme.red_06;
  // Both tones are light in the dark theme, where white would not be readable on them.
  const color = theme["background-basic-color-1"];
  return (
    <View style={[styles.box, { backgroundColor }, style]}>
      <Icon
        name={ICONS[rating] ?? Icons.ALERT_CIRCLE_OUTLINE}
        width={Dimensions.iconPrimary}
        height={Dimensions.iconPrimary}
        fill={color}
      />
      <View style={styles.texts}>
        <Text isNews testID="priceFeedback" category="s2" style={{ color }}>
          {getTitleText(bounds)[rating]}
        </Text>
        {subtitle !== undefined && (
          <Text category="c1" style={{ color }}>
            {subtitle}
          </Text>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.ternarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  texts: { flex: 1 },
});
