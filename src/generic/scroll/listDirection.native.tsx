import type { ReactElement } from "react";
import type { FlatList, ScrollView, ScrollViewProps, ViewProps } from "react-native";

type LayoutHandler = ViewProps["onLayout"];

/** The toolkit's list on phones knows both directions. */
export const measuredFromStart = (onLayout: LayoutHandler): LayoutHandler => onLayout;

export const renderListScroller: ((props: ScrollViewProps) => ReactElement<ScrollViewProps>) | undefined =
  undefined;

/** The list itself counts from the beginning of reading, its scroll events from the left. */
export function scrollBackTo(list: FlatList | null, x: number): void {
  const scroller = list?.getNativeScrollRef() as ScrollView | null | undefined;
  scroller?.scrollTo({ x, animated: false });
}
