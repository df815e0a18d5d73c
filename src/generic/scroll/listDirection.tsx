import type { ReactElement } from "react";
import {
  type FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type ViewProps,
} from "react-native";
import { layoutDirection } from "src/platform/layoutDirection";

/* The toolkit's browser list takes the left edge for the beginning and leaves cells out where a list reads from right to left. */

type LayoutHandler = ViewProps["onLayout"];

function mirrorLayout(event: LayoutChangeEvent): LayoutChangeEvent {
  const { layout, target } = event.nativeEvent as LayoutChangeEvent["nativeEvent"] & { target?: unknown };
  const content = target instanceof HTMLElement ? target.parentElement : null;
  const x = content ? content.clientWidth - layout.x - layout.width : layout.x;
  return { ...event, nativeEvent: { ...event.nativeEvent, layout: { ...layout, x } } };
}

/** Reports where a cell stands, counted from the beginning of reading. */
export const measuredFromStart = (onLayout: LayoutHandler): LayoutHandler =>
  layoutDirection.isRTL && onLayout ? (event) => onLayout(mirrorLayout(event)) : onLayout;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

function mirrorScroll(event: ScrollEvent): ScrollEvent {
  const { contentOffset, ...rest } = event.nativeEvent;
  return { ...event, nativeEvent: { ...rest, contentOffset: { x: -contentOffset.x, y: contentOffset.y } } };
}

const renderMirrored = ({ onScroll, ...props }: ScrollViewProps): ReactElement<ScrollViewProps> => (
  <ScrollView {...props} onScroll={(event) => onScroll?.(mirrorScroll(event))} />
);

export const renderListScroller = layoutDirection.isRTL ? renderMirrored : undefined;

/** Scrolls a list to the place that its scroll events told. */
export const scrollBackTo = (list: FlatList | null, x: number): void =>
  list?.scrollToOffset({ offset: layoutDirection.isRTL ? -x : x, animated: false });
