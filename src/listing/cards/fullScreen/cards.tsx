import { type ComponentProps, memo } from "react";
import { CardCTAs } from "src/ad/contact";
import { useThemedStyles } from "src/kit";
import { CardListItemSize } from "../../constants";
import { EliteBadge } from "../elements/productBadges";
import { createFrameStyles } from "../frameStyles";
import { FullScreenCardPlaceholder } from "../placeholders";
import type { CardHeader, CardProps, SearchCardProps } from "../types";
import { useOpenAd } from "../useOpenAd";
import { AdImage } from "./AdImage";
import { FullScreenItemContainer } from "./FullScreenItemContainer";

export function GiantFullScreenCardListItem({
  ad,
  Header,
  style,
  onPress,
}: CardProps & { Header?: CardHeader }) {
  if (!ad) {
    return <FullScreenCardPlaceholder style={style} />;
  }
  const picture = <AdImage ad={ad} onPress={onPress} />;
  return (
    <FullScreenItemContainer
      ad={ad}
      header={Header ? <Header ad={ad}>{picture}</Header> : picture}
      footer={<CardCTAs key={ad.externalID} ad={ad} />}
      onPress={onPress}
      style={style}
    />
  );
}

/** The giant card without a header around its picture. */
export const LargeFullScreenCardListItem = memo<CardProps>(GiantFullScreenCardListItem);

const EliteHeader = ({ children }: ComponentProps<CardHeader>) => (
  <>
    <EliteBadge size="medium" />
    {children}
  </>
);

export const SearchFullScreenCardListItem = memo(function SearchFullScreenCardListItem({
  ad,
  size = CardListItemSize.LARGE,
  style,
}: SearchCardProps) {
  const open = useOpenAd(ad);
  const frame = useThemedStyles(createFrameStyles);
  switch (size) {
    case CardListItemSize.LARGE:
      return <LargeFullScreenCardListItem ad={ad} onPress={open} style={style} />;
    case CardListItemSize.GIANT:
      return (
        <GiantFullScreenCardListItem
          ad={ad}
          Header={EliteHeader}
          onPress={open}
          style={[ad && frame.elite, style]}
        />
      );
    default:
      return null;
  }
});
