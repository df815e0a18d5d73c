import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import type { FullAd } from "src/domain";
import { Banner, type BannerProps, LinearGradient } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { useNavigateToSellFaster } from "src/posting";
import { Dimensions, Icons } from "src/theme";
import { formatSeconds } from "../texts";
import { BannerButton } from "./BannerButton";

interface Props extends Pick<BannerProps, "style"> {
  ad: FullAd;
}

export const formatDay = (seconds: number | null | undefined) => formatSeconds(seconds, "dd/MM/yyyy");

function describePeriod(
  { activeProducts }: FullAd,
  type: "featured_ad" | "elite_ad" | "auto_refresh_ad",
): string[] {
  const product = activeProducts?.[type];
  return product
    ? [_("From: {from} - To: {to}", { from: formatDay(product.appliedAt), to: formatDay(product.expiresAt) })]
    : [];
}

const describePackage = ({ productInfo }: FullAd) =>
  productInfo?.name ? [_("Package: {0}", { 0: productInfo.name })] : [];

const SellFasterButton = ({ ad }: Props) => (
  <BannerButton text={_("Sell faster now")} onPress={useNavigateToSellFaster(ad, true)} />
);

export const BumpUpBanner = ({ ad, style, showCTA = false }: Props & { showCTA?: boolean }) => (
  <Banner
    status="info"
    icon={Icons.BOOST_TO_TOP}
    title={_("Your Ad is Boosted!")}
    description={describePeriod(ad, "auto_refresh_ad")}
    cta={showCTA && <SellFasterButton ad={ad} />}
    style={style}
  />
);

export const SellFasterBanner = ({ ad }: Props) => (
  <Banner
    status="info-primary"
    icon={Icons.REFUND}
    title={_("Reach more buyers")}
    description={_("Feature or boost your ad on top to reach more clients")}
    cta={<SellFasterButton ad={ad} />}
  />
);

export const FeaturedAdBanner = ({ ad, style }: Props) => (
  <Banner
    status="info"
    icon={Icons.FEATURE_AD_PACKAGE}
    title={_("Your Ad is Featured!")}
    description={[...describePackage(ad), ...describePeriod(ad, "featured_ad")]}
    style={style}
  />
);

export const PendingBanner = ({ ad, showCTA = false }: Props & { showCTA?: boolean }) => (
  <Banner
    status="info"
    icon={Icons.BADGE_PENDING_INFO}
    title={_("Your Ad is being reviewed")}
    description={_("This ad is being processed and it will be live soon")}
    cta={showCTA && <SellFasterButton ad={ad} />}
  />
);

export function EliteAdBanner({ ad }: Props) {
  const theme = useTheme();
  const ink = { color: theme.black };
  return (
    <LinearGradient
      direction="forward"
      colors={[theme["elite-badge-color-1"], theme["elite-badge-color-2"]]}
      style={styles.elite}
      testID="banner"
    >
      <View style={styles.words}>
        <Text category="s1" style={ink}>
          {_("Your Ad is Elite!")}
        </Text>
        {[...describePackage(ad), ...describePeriod(ad, "elite_ad")].map((line) => (
          <Text key={line} category="p2" style={ink}>
            {line}
          </Text>
        ))}
      </View>
      <Icon name={Icons.ELITE_BANNER_LOGO} width={72} height={72} fill={theme.black} />
    </LinearGradient>
  );
}

const { primarySpacing, elementSpacing, borderRadius } = Dimensions;
const styles = StyleSheet.create({
  elite: {
    flexDirection: "row",
    alignItems: "center",
    marginTop: primarySpacing,
    marginHorizontal: primarySpacing,
    padding: primarySpacing,
    borderRadius,
  },
  words: { flex: 1, gap: elementSpacing },
});
