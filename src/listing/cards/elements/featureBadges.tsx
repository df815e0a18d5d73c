import { Fragment, memo, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { type AdBadge, AdBadgeType, AdUtils, DocumentTag, type LiteAd } from "src/domain";
import { Badge, useStrip } from "src/generic";
import { Text, Touchable, useTheme } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { VerifiedSellerBadge as VerifiedPill } from "src/verification/badge";
import type { WithAd } from "../types";

const BADGE_HEIGHT = 24;

function FeatureBadge({ text, testID, textTestID }: { text: string; testID: string; textTestID?: string }) {
  const theme = useTheme();
  const height = useAdjustedSize(BADGE_HEIGHT);
  return (
    <Badge
      testID={testID}
      backgroundColor={theme["color-badge-background-default"]}
      borderColor={theme["color-badge-border-default"]}
      style={[styles.badge, { height }]}
    >
      <Text category="c2" testID={textTestID} style={{ color: theme["color-badge-text-default"] }}>
        {text}
      </Text>
    </Badge>
  );
}

export const VerifiedSellerBadge = ({ ad }: { ad: Pick<LiteAd, "agency"> }) => (
  <VerifiedPill text={ad.agency?.active ? _("Verified Business") : _("Verified User")} style={styles.badge} />
);

export const VirtualTourBadge = () => <FeatureBadge text={_("Virtual")} testID="virtualBadge" />;
export const VideoBadge = () => <FeatureBadge text={_("Video")} testID="videoBadge" />;
export const DeliveryBadge = () => <FeatureBadge text={_("Delivery")} testID="deliveryBadge" />;

function describeDocuments(tag: DocumentTag | undefined): string {
  if (tag === DocumentTag.DOCUMENT) {
    return _("Document");
  }
  return tag === DocumentTag.MANAGED ? _("Managed") : _("Verified");
}

export const DocumentsBadge = ({ documentTag }: { documentTag?: DocumentTag }) => (
  <FeatureBadge text={describeDocuments(documentTag)} testID="documentBadge" />
);

export const CustomTagBadge = ({ text }: { text?: string }) =>
  text ? <FeatureBadge text={text} testID="customTagBadge" textTestID="customTagBadgeTitle" /> : null;

/** Keeps a row without badges from collapsing. */
export const EmptyBadge = () => <View style={{ height: useAdjustedSize(BADGE_HEIGHT) }} />;

const badges: Readonly<Record<AdBadgeType, (ad: LiteAd, badge: AdBadge) => ReactNode>> = {
  [AdBadgeType.VERIFIED_SELLER]: (ad) => <VerifiedSellerBadge ad={ad} />,
  [AdBadgeType.VIRTUAL_TOUR]: () => <VirtualTourBadge />,
  [AdBadgeType.VIDEO]: () => <VideoBadge />,
  [AdBadgeType.DELIVERY]: () => <DeliveryBadge />,
  [AdBadgeType.DOCUMENTS]: (ad) => <DocumentsBadge documentTag={AdUtils.getDocumentTag(ad)} />,
  [AdBadgeType.CUSTOM_TAG]: (_ad, { name }) => <CustomTagBadge text={name} />,
  // Only the ad's page tells it.
  [AdBadgeType.PURPOSE]: () => null,
};

const keepFromCard = () => undefined;

function BadgeStrip({ ad, style }: WithAd) {
  const { strip } = useStrip();
  return (
    <ScrollView
      {...strip}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, style]}
      {...addTestID("badges")}
    >
      <Touchable role="none" accessible={false} tabIndex={-1} onPress={keepFromCard} style={styles.badges}>
        {AdUtils.getBadges(ad).map((badge) => (
          <Fragment key={`${badge.type}${badge.name}`}>{badges[badge.type](ad, badge)}</Fragment>
        ))}
      </Touchable>
    </ScrollView>
  );
}

/** A touch on the badges scrolls them and does not press the card. */
export const RowListItemBadges = memo(function RowListItemBadges({ ad, style }: WithAd) {
  return AdUtils.getBadges(ad).length > 0 ? (
    <BadgeStrip key={ad.externalID} ad={ad} style={style} />
  ) : (
    <EmptyBadge />
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  badges: { flexDirection: "row" },
  badge: { marginEnd: Dimensions.ternarySpacing },
});
