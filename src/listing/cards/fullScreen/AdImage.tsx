import { StyleSheet, View } from "react-native";
import { FavoriteIcon } from "src/ad/favorites";
import { _, addTestID, ListViewTypes } from "src/core";
import { AdBadgeType, AdUtils } from "src/domain";
import { Badge } from "src/generic";
import { Icon, Text, Touchable, useTheme, useThemedStyles } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { AdPhotos } from "../elements/AdPhotos";
import { FeaturedBadge } from "../elements/productBadges";
import { BORDER_WIDTH, createFrameStyles } from "../frameStyles";
import { computeDimensionFromType } from "../sizes";
import type { WithAd } from "../types";

const { iconSecondary, iconTernary, ternarySpacing, elementSpacing, secondaryBorderRadius } = Dimensions;
const WIDTH = computeDimensionFromType(ListViewTypes.LARGE_FULL_SCREEN_CARD).width - 2 * BORDER_WIDTH;
const BACKDROP = "#23262A99";

function VerifiedBadge() {
  const theme = useTheme();
  return (
    <Badge backgroundColor={theme["color-verification-background"]} style={styles.verified}>
      <Icon name={Icons.VERIFIED_BADGE} width={iconTernary} height={iconTernary} />
      <Text category="s2" status="info">
        {_("Verified")}
      </Text>
    </Badge>
  );
}

const MEDIA: Partial<Record<AdBadgeType, { icon: IconName; describe: () => string }>> = {
  [AdBadgeType.VIDEO]: { icon: Icons.VIDEO, describe: () => _("Video") },
  [AdBadgeType.VIRTUAL_TOUR]: { icon: Icons.VIDEO, describe: () => _("Virtual") },
  [AdBadgeType.DOCUMENTS]: { icon: Icons.INSPECTION, describe: () => _("Document") },
};

function AdBadges({ ad }: WithAd) {
  const media = AdUtils.getBadges(ad).flatMap(({ type }) => MEDIA[type] ?? []);
  return media.length > 0 ? (
    <View role="img" aria-label={media.map(({ describe }) => describe()).join(", ")} style={styles.media}>
      {media.map(({ icon, describe }) => (
        <Icon key={describe()} name={icon} width={iconSecondary} height={iconSecondary} fill="white" />
      ))}
    </View>
  ) : null;
}

/** The keyboard and screen readers open the ad through the card's details; here they reach the photos. */
export function AdImage({ ad, onPress }: WithAd & { onPress?: () => void }) {
  const frame = useThemedStyles(createFrameStyles);
  return (
    <View style={styles.picture}>
      <Touchable
        role="none"
        accessible={false}
        tabIndex={-1}
        onPress={onPress}
        style={styles.photos}
        {...addTestID("adListItemHeader")}
      >
        <AdPhotos ad={ad} width={WIDTH} />
        <View style={[frame.overPhoto, styles.labels]}>
          {AdUtils.isFeaturedAd(ad) && <FeaturedBadge uppercase={false} />}
          {ad.isSellerVerified && <VerifiedBadge />}
        </View>
        <AdBadges ad={ad} />
      </Touchable>
      <FavoriteIcon ad={ad} emptyColor="white" containerStyle={[frame.heart, styles.heart]} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { height: 240 },
  photos: { flex: 1 },
  labels: { flexDirection: "row", gap: ternarySpacing },
  heart: { width: 32, height: 32, borderRadius: secondaryBorderRadius, backgroundColor: BACKDROP },
  verified: { flexDirection: "row", gap: elementSpacing },
  media: {
    position: "absolute",
    bottom: ternarySpacing,
    start: ternarySpacing,
    flexDirection: "row",
    gap: ternarySpacing,
    padding: 6,
    borderRadius: secondaryBorderRadius,
    backgroundColor: BACKDROP,
  },
});
