import { memo } from "react";
import { useReduxSnapshot } from "src/core";
import { BuyWithDeliveryCTA } from "src/delivery/buyButton";
import { AdUtils } from "src/domain";
import { useThemedStyles } from "src/kit";
import { selectUserExternalID } from "src/session";
import { CardListItemSize } from "../../constants";
import { createFrameStyles } from "../frameStyles";
import {
  GiantHorizontalListItemPlaceholder,
  LargeHorizontalListItemPlaceholder,
  MediumHorizontalListItemPlaceholder,
  SmallHorizontalListItemPlaceholder,
} from "../placeholders";
import type { SearchCardProps } from "../types";
import { useOpenAd } from "../useOpenAd";
import { HorizontalCardListContainer } from "./HorizontalCardListContainer";
import { DeliveryRows, OrdinaryRows } from "./rows";

const VARIANTS = {
  small: { Placeholder: SmallHorizontalListItemPlaceholder, rowGap: 6, detailRows: 0 },
  medium: { Placeholder: MediumHorizontalListItemPlaceholder, rowGap: 5, detailRows: 1 },
  large: { Placeholder: LargeHorizontalListItemPlaceholder, rowGap: 5, detailRows: 2 },
  giant: { Placeholder: GiantHorizontalListItemPlaceholder, rowGap: 9, detailRows: 2 },
} as const;

/** The card of a result list, in each of its sizes. */
export const SearchHorizontalCardListItem = memo(function SearchHorizontalCardListItem({
  ad,
  size = CardListItemSize.MEDIUM,
  style,
}: SearchCardProps) {
  const open = useOpenAd(ad);
  const frame = useThemedStyles(createFrameStyles);
  const userExternalID = useReduxSnapshot(selectUserExternalID);
  const { Placeholder, rowGap, detailRows } = VARIANTS[size];
  if (!ad) {
    return <Placeholder style={style} />;
  }
  if (AdUtils.shouldShowDeliveryCTAOnSearch(ad) && !AdUtils.isOwnerOfAd(ad, userExternalID)) {
    return (
      <HorizontalCardListContainer
        ad={ad}
        onPress={open}
        rowGap={VARIANTS.large.rowGap}
        button={<BuyWithDeliveryCTA key={ad.externalID} ad={ad} />}
        style={style}
      >
        <DeliveryRows ad={ad} />
      </HorizontalCardListContainer>
    );
  }
  // A small card gives the room of a missing price to the badges or the subtitle.
  const hasPriceRow = size !== CardListItemSize.SMALL || AdUtils.hasPrice(ad);
  return (
    <HorizontalCardListContainer
      ad={ad}
      onPress={open}
      rowGap={rowGap}
      style={[size === CardListItemSize.GIANT && frame.elite, style]}
    >
      <OrdinaryRows ad={ad} hasPriceRow={hasPriceRow} detailRows={hasPriceRow ? detailRows : 1} />
    </HorizontalCardListContainer>
  );
});
