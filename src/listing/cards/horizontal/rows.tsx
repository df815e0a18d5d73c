import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { AdUtils } from "src/domain";
import { useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { RowListItemBadges } from "../elements/featureBadges";
import { AdLocation, NegotiableTag, Price, SellerLogo, TimeSincePosted, Title } from "../elements/lines";
import { Subtitle } from "../elements/subtitles";
import { createFrameStyles } from "../frameStyles";
import type { WithAd } from "../types";

const TITLE_HEIGHT = 36;

function PriceRow({ ad }: WithAd) {
  const frame = useThemedStyles(createFrameStyles);
  return (
    <View style={[styles.priceRow, frame.besideHeart]} {...addTestID("adPrice")}>
      <Price ad={ad} textCategory="s2" style={styles.price} />
      {AdUtils.showNegotiableTag(ad) && <NegotiableTag style={styles.negotiable} />}
    </View>
  );
}

function TitleRow({ ad, style }: WithAd) {
  const height = useAdjustedSize(TITLE_HEIGHT, { numberOfLines: 2 });
  return (
    <View style={[styles.title, { height }, style]}>
      <Title title={ad.title} category="p2" numberOfLines={2} />
    </View>
  );
}

const LastRow = ({ ad }: WithAd) => (
  <View style={styles.lastRow}>
    <TimeSincePosted ad={ad} style={styles.time} />
    <SellerLogo ad={ad} />
  </View>
);

interface OrdinaryRowsProps extends WithAd {
  hasPriceRow: boolean;
  /** How many of the two rows for the subtitle and the badges there is room for; the badges go first. */
  detailRows: 0 | 1 | 2;
}

export function OrdinaryRows({ ad, hasPriceRow, detailRows }: OrdinaryRowsProps) {
  const frame = useThemedStyles(createFrameStyles);
  const showsBadges = detailRows === 2 || (detailRows === 1 && AdUtils.getBadges(ad).length > 0);
  const showsSubtitle = detailRows === 2 || (detailRows === 1 && !showsBadges);
  return (
    <>
      {hasPriceRow && <PriceRow ad={ad} />}
      <TitleRow ad={ad} style={!hasPriceRow && frame.besideHeart} />
      <AdLocation ad={ad} />
      {showsSubtitle && <Subtitle ad={ad} textCategory="c2" style={styles.subtitle} />}
      {showsBadges && <RowListItemBadges ad={ad} />}
      <LastRow ad={ad} />
    </>
  );
}

export const DeliveryRows = ({ ad }: WithAd) => (
  <>
    <PriceRow ad={ad} />
    <TitleRow ad={ad} />
    <RowListItemBadges ad={ad} />
    <AdLocation ad={ad} />
    <TimeSincePosted ad={ad} />
  </>
);

const { elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  priceRow: { flexDirection: "row", alignItems: "baseline" },
  price: { marginBottom: 0 },
  negotiable: { flex: 1, marginStart: elementSpacing },
  title: { justifyContent: "center" },
  subtitle: { marginVertical: elementSpacing },
  lastRow: { flex: 1, flexDirection: "row", alignItems: "flex-end", justifyContent: "space-between" },
  time: { flexShrink: 1 },
});
