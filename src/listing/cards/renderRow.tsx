import type { ComponentType, ReactElement } from "react";
import type { ViewStyle } from "react-native";
import { useLatestAd } from "src/api/latestAds";
import { ListViewTypes } from "src/core";
import type { LiteAd } from "src/domain";
import { CardListItemSize } from "../constants";
import { SearchFullScreenCardListItem as FullScreen } from "./fullScreen/cards";
import { SearchHorizontalCardListItem as Horizontal } from "./horizontal/SearchHorizontalCardListItem";
import { SearchVerticalCardListItem as Vertical } from "./mosaic/cards";
import { computeCardStyle } from "./sizes";
import type { SearchCardProps } from "./types";

const { SMALL, MEDIUM, LARGE, GIANT } = CardListItemSize;

const CARDS: Partial<Record<ListViewTypes, [ComponentType<SearchCardProps>, CardListItemSize]>> = {
  [ListViewTypes.SMALL_HORIZONTAL_CARD_ITEM]: [Horizontal, SMALL],
  [ListViewTypes.SMALL_HORIZONTAL_PLACEHOLDER]: [Horizontal, SMALL],
  [ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM]: [Horizontal, MEDIUM],
  [ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER]: [Horizontal, MEDIUM],
  [ListViewTypes.LARGE_HORIZONTAL_CARD_ITEM]: [Horizontal, LARGE],
  [ListViewTypes.GIANT_HORIZONTAL_CARD_ITEM]: [Horizontal, GIANT],
  [ListViewTypes.SMALL_VERTICAL_CARD_ITEM]: [Vertical, SMALL],
  [ListViewTypes.SMALL_VERTICAL_PLACEHOLDER]: [Vertical, SMALL],
  [ListViewTypes.MEDIUM_VERTICAL_CARD_ITEM]: [Vertical, MEDIUM],
  [ListViewTypes.LARGE_VERTICAL_CARD_ITEM]: [Vertical, LARGE],
  [ListViewTypes.LARGE_VERTICAL_PLACEHOLDER]: [Vertical, LARGE],
  [ListViewTypes.LARGE_FULL_SCREEN_CARD]: [FullScreen, LARGE],
  [ListViewTypes.LARGE_FULL_SCREEN_CARD_PLACEHOLDER]: [FullScreen, LARGE],
  [ListViewTypes.GIANT_FULL_SCREEN_CARD]: [FullScreen, GIANT],
  [ListViewTypes.GIANT_FULL_SCREEN_CARD_PLACEHOLDER]: [FullScreen, GIANT],
};

interface LatestCardProps extends SearchCardProps {
  Card: ComponentType<SearchCardProps>;
}

/** A list keeps the hits of its search; the card shows the ad as it is by now. */
const LatestCard = ({ Card, ad, ...card }: LatestCardProps) => <Card {...card} ad={useLatestAd(ad)} />;

/** The card of a view type, or its placeholder when there is no ad; nothing for rows that are no cards. */
export function renderRow(
  viewType: ListViewTypes,
  ad?: LiteAd | null,
  fontSizeModifier = 0,
  extraStyle?: ViewStyle,
): ReactElement | null {
  const [Card, size] = CARDS[viewType] ?? [];
  const style = computeCardStyle(viewType, fontSizeModifier);
  return Card ? (
    <LatestCard Card={Card} ad={ad} size={size} style={extraStyle ? [style, extraStyle] : style} />
  ) : null;
}
