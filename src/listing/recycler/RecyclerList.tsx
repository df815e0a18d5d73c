import { memo, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import {
  type LayoutChangeEvent,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import Animated, {
  type ScrollHandlerProcessed,
  useAnimatedScrollHandler,
  useComposedEventHandler,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import type { ListViewTypes } from "src/core";
import { Layout } from "src/kit";
import { Dimensions } from "src/theme";
import useLatestCallback from "use-latest-callback";
import type { ListRow } from "../enhancers";
import type { LayoutConfig } from "./sizes";
import { useDrawnCells } from "./useDrawnCells";
import { usePlacement } from "./usePlacement";

export type RowRenderer<State> = (viewType: ListViewTypes, row: ListRow, extendedState: State) => ReactNode;

export interface RecyclerListProps<State> {
  rows: readonly ListRow[];
  /** A row is drawn anew when it is another record, or when this or `extendedState` changes. */
  renderRow: RowRenderer<State>;
  extendedState: State;
  layoutConfig?: LayoutConfig;
  /** How far beyond the screen's edges rows are drawn. */
  renderAheadOffset?: number;
  /** Called while the end is near, whenever the rows change or the user scrolls on. */
  onEndReached?: () => void;
  /** A distance in points. */
  onEndReachedThreshold?: number;
  /** Hears where each row begins, whenever that changes. */
  onRowsPlaced?: (tops: readonly number[]) => void;
  onScroll?: ScrollHandlerProcessed;
  /** A change brings the list back to its top. */
  resetCondition?: unknown;
  /** Rows that stay at the top once they have reached it, in ascending order. */
  stickyIndexes?: readonly number[];
  /** How much of the list's top is covered at a scroll offset; rows stick below that. */
  applyWindowCorrection?: (scrollOffset: number) => number;
  footer?: ReactNode;
  refreshControl?: ScrollViewProps["refreshControl"];
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface CellProps<State> extends Pick<RecyclerListProps<State>, "renderRow" | "extendedState"> {
  row: ListRow;
  isHalf?: boolean;
  reportHeight?: (viewType: ListViewTypes, height: number) => void;
}

function PlainCell<State>({ row, isHalf, renderRow, extendedState, reportHeight }: CellProps<State>) {
  const { viewType } = row;
  if (viewType === undefined) {
    return null;
  }
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In a browser, the cells of a screen that another one covers have no size at all.
    if (layout.width > 0) {
      reportHeight?.(viewType, layout.height);
    }
  };
  return (
    <View style={isHalf ? styles.half : styles.whole} onLayout={measure}>
      {renderRow(viewType, row, extendedState)}
    </View>
  );
}

const Cell = memo(PlainCell) as typeof PlainCell;

const DEFAULT_RENDER_AHEAD = 250;

/** The list of every screen of ads: it mounts the rows around the screen only, and uses their cells again. */
export function RecyclerList<State>(props: RecyclerListProps<State>) {
  const { rows, renderRow, extendedState, onEndReached, onRowsPlaced, resetCondition, stickyIndexes } = props;
  const scroller = useRef<Animated.ScrollView>(null);
  const scrolled = useRef(0);
  const { placement, reportHeight } = usePlacement(rows, props.layoutConfig);
  const { top, cells, follow } = useDrawnCells(
    rows,
    placement,
    props.renderAheadOffset ?? DEFAULT_RENDER_AHEAD,
  );
  const [stickyIndex, setStickyIndex] = useState<number>();
  const [stickyTop, setStickyTop] = useState(0);

  const checkEnd = useLatestCallback(() => {
    const rest = placement.height - scrolled.current - Dimensions.screenHeight;
    if (rest <= (props.onEndReachedThreshold ?? 0)) {
      onEndReached?.();
    }
  });
  const handleScroll = useLatestCallback((offset: number) => {
    const isOnward = offset > scrolled.current;
    scrolled.current = offset;
    follow(offset);
    if (stickyIndexes) {
      const covered = props.applyWindowCorrection?.(offset) ?? 0;
      setStickyTop(covered);
      setStickyIndex(
        stickyIndexes.findLast((index) => (placement.tops[index] ?? Infinity) < offset + covered),
      );
    }
    if (isOnward) {
      checkEnd();
    }
  });
  const ownHandler = useAnimatedScrollHandler(
    ({ contentOffset }) => scheduleOnRN(handleScroll, contentOffset.y),
    [handleScroll],
  );
  const onScroll = useComposedEventHandler([ownHandler, props.onScroll ?? null]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: its change is the reason to scroll
  useLayoutEffect(() => {
    if (scrolled.current > 0) {
      scroller.current?.scrollTo({ y: 0, animated: false });
      handleScroll(0);
    }
  }, [resetCondition]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows may still leave the end in sight
  useEffect(checkEnd, [rows.length]);
  useEffect(() => onRowsPlaced?.(placement.tops), [onRowsPlaced, placement]);

  const stickyRow = stickyIndex === undefined ? undefined : rows[stickyIndex];
  return (
    <View style={[styles.list, props.style]}>
      <Animated.ScrollView
        ref={scroller}
        testID={props.testID}
        onScroll={onScroll}
        scrollEventThrottle={16}
        bounces={props.refreshControl !== undefined}
        refreshControl={props.refreshControl}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, props.contentContainerStyle]}
      >
        {/* Cells flow in the order of their rows, so that the keyboard and screen readers meet them in that order. */}
        <View style={[styles.cells, { paddingTop: top, minHeight: placement.height }]}>
          {cells.map(({ row, index, key }) => (
            <Cell
              key={key}
              row={row}
              isHalf={placement.shapes[index]?.isHalf}
              renderRow={renderRow}
              extendedState={extendedState}
              reportHeight={reportHeight}
            />
          ))}
        </View>
        {props.footer}
      </Animated.ScrollView>
      {stickyRow && (
        <Layout style={[styles.sticky, { top: stickyTop }]}>
          <Cell row={stickyRow} renderRow={renderRow} extendedState={extendedState} />
        </Layout>
      )}
    </View>
  );
}

const { elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: elementSpacing },
  cells: { flexDirection: "row", flexWrap: "wrap", alignContent: "flex-start", alignItems: "flex-start" },
  whole: { width: "100%" },
  half: { width: "50%" },
  sticky: { position: "absolute", start: 0, end: 0, paddingHorizontal: elementSpacing },
});
