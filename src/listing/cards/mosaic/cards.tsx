import { type ComponentProps, type ComponentType, memo } from "react";
import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { AdExtraFieldsKeys, AdUtils, type LiteAd } from "src/domain";
import { Icon, pictureProps, Text, useThemedStyles } from "src/kit";
import { Dimensions, Icons, useAdjustedSize, useAdjustedWidth } from "src/theme";
import { CardListItemSize } from "../../constants";
import { displayValueOf } from "../../hooks";
import { AdLocation, Price, TimeSincePosted, Title } from "../elements/lines";
import { EliteBadge, FeaturedBadge } from "../elements/productBadges";
import { Subtitle } from "../elements/subtitles";
import { createFrameStyles } from "../frameStyles";
import {
  LargeVerticalListItemPlaceholder,
  MediumVerticalListItemPlaceholder,
  SmallVerticalListItemPlaceholder,
} from "../placeholders";
import type { CardHeader, CardProps, SearchCardProps, Styled, WithAd } from "../types";
import { useOpenAd } from "../useOpenAd";
import { VerticalCardListContainer } from "./VerticalCardListContainer";

const { iconPrimary, elementSpacing, tertiaryBorderRadius } = Dimensions;

function getPriceInfoText(ad: LiteAd): string {
  if (AdUtils.shouldShowRentalPeriod(ad)) {
    return displayValueOf(ad, AdExtraFieldsKeys.RENTAL_PERIOD);
  }
  return AdUtils.isNegotiable(ad) ? _("Negotiable") : "";
}

function PriceAndTitle({ ad }: WithAd) {
  const frame = useThemedStyles(createFrameStyles);
  return (
    <>
      <View style={[styles.priceRow, frame.besideHeart]}>
        <Price ad={ad} textCategory="s2" style={styles.price} />
        <Text category="c2" appearance="hint" numberOfLines={1} style={styles.priceInfo}>
          {getPriceInfoText(ad)}
        </Text>
      </View>
      <Title title={ad.title} category="p2" style={styles.title} />
    </>
  );
}

const PriceTitleAndSubtitle = ({ ad }: WithAd) => (
  <>
    <PriceAndTitle ad={ad} />
    <Subtitle ad={ad} textCategory="c2" style={styles.subtitle} />
  </>
);

function TitleAlone({ ad }: WithAd) {
  const frame = useThemedStyles(createFrameStyles);
  return <Title title={ad.title} category="p2" numberOfLines={2} style={frame.besideHeart} />;
}

const Footer = ({ ad, showVerifiedBadge }: WithAd & { showVerifiedBadge: boolean }) => (
  <View style={styles.footer}>
    <View style={styles.placeAndTime}>
      <AdLocation ad={ad} />
      <TimeSincePosted ad={ad} />
    </View>
    {showVerifiedBadge && ad.isSellerVerified && (
      <View {...pictureProps(_("Verified"))}>
        <Icon name={Icons.VERIFIED_BADGE} width={iconPrimary} height={iconPrimary} />
      </View>
    )}
  </View>
);

interface VerticalCardProps extends CardProps {
  showVerifiedBadge?: boolean;
  Header?: CardHeader;
}

interface SizedCardProps extends VerticalCardProps {
  bodyHeight: number;
  Content: ComponentType<WithAd>;
  Placeholder: ComponentType<Styled>;
}

const SizedCard = memo(function SizedCard({
  ad,
  showVerifiedBadge = true,
  bodyHeight,
  Content,
  Placeholder,
  ...frame
}: SizedCardProps) {
  const height = useAdjustedSize(bodyHeight, { numberOfLines: 5 });
  if (!ad) {
    return <Placeholder style={frame.style} />;
  }
  return (
    <VerticalCardListContainer {...frame} ad={ad} bodyStyle={{ height }}>
      <Content ad={ad} />
      <Footer ad={ad} showVerifiedBadge={showVerifiedBadge} />
    </VerticalCardListContainer>
  );
});

export const LargeVerticalCardListItem = (props: VerticalCardProps) => (
  <SizedCard
    {...props}
    bodyHeight={106}
    Content={PriceTitleAndSubtitle}
    Placeholder={LargeVerticalListItemPlaceholder}
  />
);

export const MediumVerticalCardListItem = (props: VerticalCardProps) => (
  <SizedCard
    {...props}
    bodyHeight={82}
    Content={PriceAndTitle}
    Placeholder={MediumVerticalListItemPlaceholder}
  />
);

export const SmallVerticalCardListItem = (props: VerticalCardProps) => (
  <SizedCard {...props} bodyHeight={76} Content={TitleAlone} Placeholder={SmallVerticalListItemPlaceholder} />
);

/** Of a card that stands in a row of cards. */
export const useAdCardWidth = (): number => useAdjustedWidth(215);

const CARDS = {
  small: SmallVerticalCardListItem,
  medium: MediumVerticalCardListItem,
  large: LargeVerticalCardListItem,
  giant: MediumVerticalCardListItem,
};

function ProductHeader({ ad, children }: ComponentProps<CardHeader>) {
  const frame = useThemedStyles(createFrameStyles);
  return (
    <View>
      {children}
      {AdUtils.isEliteAd(ad) && <EliteBadge style={[frame.overPhoto, styles.eliteBadge]} />}
      {AdUtils.isFeaturedAd(ad) && <FeaturedBadge style={frame.overPhoto} />}
    </View>
  );
}

export const SearchVerticalCardListItem = memo(function SearchVerticalCardListItem({
  ad,
  size = CardListItemSize.MEDIUM,
  style,
}: SearchCardProps) {
  const open = useOpenAd(ad);
  const frame = useThemedStyles(createFrameStyles);
  const Card = CARDS[size];
  return (
    <Card
      ad={ad}
      Header={ProductHeader}
      onPress={open}
      style={[AdUtils.isEliteAd(ad) && frame.elite, style]}
    />
  );
});

const styles = StyleSheet.create({
  priceRow: { flexDirection: "row", alignItems: "baseline" },
  price: { marginBottom: 0 },
  priceInfo: { flex: 1, marginStart: elementSpacing },
  title: { marginTop: 6 },
  subtitle: { marginTop: elementSpacing },
  footer: { flex: 1, flexDirection: "row", alignItems: "flex-end" },
  placeAndTime: { flex: 1, gap: elementSpacing },
  eliteBadge: { borderRadius: tertiaryBorderRadius },
});
