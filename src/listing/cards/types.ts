import type { ComponentType, ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { LiteAd } from "src/domain";
import type { CardListItemSize } from "../constants";

export interface Styled {
  style?: StyleProp<ViewStyle>;
}

export interface WithAd extends Styled {
  ad: LiteAd;
}

export interface CardProps extends Styled {
  /** Without an ad the card draws its placeholder. */
  ad?: LiteAd | null;
  onPress?: () => void;
}

/** A card of a result list opens its ad by itself. */
export interface SearchCardProps extends Omit<CardProps, "onPress"> {
  size?: CardListItemSize;
}

/** Wraps a card's picture. */
export type CardHeader = ComponentType<{ ad: LiteAd; children: ReactNode }>;
