import {
  Fragment,
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { type LayoutChangeEvent, type ScrollViewProps, StyleSheet, View } from "react-native";
import Animated, {
  type ScrollHandlerProcessed,
  useAnimatedScrollHandler,
  useComposedEventHandler,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { scrollByKeys } from "src/kit";
import { Dimensions } from "src/theme";
import useLatestCallback from "use-latest-callback";
import { fromBottom, inPageOrder } from "./fromBottom";
import { ListCell } from "./ListCell";
import { PlaceKeeper } from "./PlaceKeeper";
import type { RowSize } from "./placeRows";
import { useDrawnRows } from "./useDrawnRows";
import { usePlacement } from "./usePlacement";

type ScrollerProps = Pick<
  ScrollViewProps,
  "refreshControl" | "contentContainerStyle" | "style" | "testID" | "role" | "accessibilityLabel"
>;

export interface ListProps<Row> extends ScrollerProps {
  rows: readonly Row[];
  /** Names a row, so that it stays the same one wherever it moves. */
  keyOf: (row: Row, index: number) => string;
  /** A row is drawn anew when it is another record, or when this function is another one. */
  renderRow: (row: Row) => ReactNode;
  /** What a row is taken to need until it has been drawn; without it, as much as the first one drawn. */
  estimateSize?: (row: Row) => RowSize;
  /** Stand before and after the rows, and scroll with them. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Stands in the place of the rows when there are none. */
  whenEmpty?: ReactNode;
  /** Called while the end is near, whenever the rows change or the user scrolls on. */
  onEndReached?: () => void;
  /** How near that is, in points. */
  onEndReachedThreshold?: number;
  /** How far beyond the screen's edges rows are drawn. */
  renderAheadOffset?: number;
  /** Hears where each row begins, whenever that changes. */
  onRowsPlaced?: (tops: readonly number[]) => void;
  onScroll?: ScrollHandlerProcessed;
  /** A change brings the list back to its first row. */
  resetCondition?: unknown;
  /** The first row stands at the bottom, where the list also begins. */
  startsAtBottom?: boolean;
  scrollRef?: RefObject<Animated.ScrollView | null>;
}

const DEFAULT_RENDER_AHEAD = 250;
/** Browsers keep some part in sight in its place. Beneath the top of a chat, and beyond undrawn rows, others may come. */
const neverHeld: object = { overflowAnchor: "none" };
/** Only phones know this. */
const BY_FIRST_CHILD = { minIndexForVisible: 0 };

/**
 * The list of every screen with many rows. It mounts only those around the screen, and always in their order: the
 * keyboard and screen readers meet them in the order of the page, whatever the eye sees.
 */
export function List<Row>(props: ListProps<Row>) {
  const { rows, keyOf, renderRow, onEndReached, onRowsPlaced, resetCondition } = props;
  const ownRef = useRef<Animated.ScrollView>(null);
  const scroller = props.scrollRef ?? ownRef;
  const rowsView = useRef<View>(null);
  const scrolled = useRef(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const { placement, noteHeight } = usePlacement(rows, keyOf, props.estimateSize);
  const { drawn, roomAfter, moved, follow, noteFocus } = useDrawnRows(
    placement,
    props.renderAheadOffset ?? DEFAULT_RENDER_AHEAD,
    resetCondition,
  );

  const checkEnd = useLatestCallback(() => {
    const rest = headerHeight + placement.height - scrolled.current - Dimensions.screenHeight;
    if (rest <= (props.onEndReachedThreshold ?? Dimensions.screenHeight / 2)) {
      onEndReached?.();
    }
  });
  const handleScroll = useLatestCallback((offset: number) => {
    const isOnward = offset > scrolled.current;
    scrolled.current = offset;
    follow(offset - headerHeight);
    if (isOnward) {
      checkEnd();
    }
  });
  const { startsAtBottom } = props;
  const ownHandler = useAnimatedScrollHandler(
    // A browser counts from the bottom downwards.
    ({ contentOffset: { y } }) => scheduleOnRN(handleScroll, startsAtBottom ? Math.abs(y) : y),
    [handleScroll, startsAtBottom],
  );
  const onScroll = useComposedEventHandler([ownHandler, props.onScroll ?? null]);
  const noteHeaderHeight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setHeaderHeight(layout.height);

  useEffect(() => scrollByKeys(scroller.current), [scroller]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: its change is the reason to scroll
  useLayoutEffect(() => {
    if (scrolled.current > 0) {
      scroller.current?.scrollTo({ y: 0, animated: false });
      handleScroll(0);
    }
  }, [scroller, resetCondition]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows may still leave the end in sight
  useEffect(checkEnd, [rows.length]);
  useEffect(() => onRowsPlaced?.(placement.tops), [onRowsPlaced, placement]);

  const [scrollerStyle, partStyle, order] = props.startsAtBottom
    ? [fromBottom.scroller, fromBottom.part, inPageOrder]
    : [undefined, undefined, <Part,>(parts: Part[]) => parts];
  const renderRoom = (key: string, height: number) =>
    height > 0 && <View key={key} style={[styles.room, { height }]} />;
  const rowParts = [
    ...drawn.flatMap(({ cell, roomBefore }) => [
      renderRoom(`before ${cell.id}`, roomBefore),
      <ListCell
        key={`row ${cell.id}`}
        id={cell.id}
        row={cell.row}
        renderRow={renderRow}
        isHalf={cell.isHalf}
        style={partStyle}
        onMeasure={noteHeight}
        onFocus={noteFocus}
      />,
    ]),
    renderRoom("after", roomAfter),
  ];
  return (
    <Animated.ScrollView
      ref={scroller}
      testID={props.testID}
      role={props.role}
      accessibilityLabel={props.accessibilityLabel}
      onScroll={onScroll}
      scrollEventThrottle={16}
      bounces={props.refreshControl !== undefined}
      refreshControl={props.refreshControl}
      maintainVisibleContentPosition={BY_FIRST_CHILD}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.list, props.style, scrollerStyle]}
      contentContainerStyle={[
        styles.content,
        props.startsAtBottom && fromBottom.content,
        props.contentContainerStyle,
      ]}
    >
      {order([
        <PlaceKeeper key="place" scroller={scroller} rows={rowsView} moved={moved} />,
        props.header && (
          <View key="header" onLayout={noteHeaderHeight} style={partStyle}>
            {props.header}
          </View>
        ),
        rows.length === 0 ? (
          <Fragment key="rows">{props.whenEmpty}</Fragment>
        ) : (
          <View ref={rowsView} key="rows" style={styles.rows}>
            {order(rowParts)}
          </View>
        ),
        props.footer && (
          <View key="footer" style={[partStyle, neverHeld]}>
            {props.footer}
          </View>
        ),
      ])}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  rows: { flexDirection: "row", flexWrap: "wrap", alignContent: "flex-start", alignItems: "flex-start" },
  room: { width: "100%", ...neverHeld },
});
