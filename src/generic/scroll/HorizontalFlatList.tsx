import { type FunctionComponent, type RefObject, useEffect, useRef } from "react";
import { type FlatList as ListHandle, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { layoutDirection } from "src/platform/layoutDirection";
import { FlatList, type FlatListProps } from "./FlatList";
import { measuredFromStart, renderListScroller, scrollBackTo } from "./listDirection";
import { useDesktopScrolling } from "./useDesktopScrolling";

export interface HorizontalFlatListProps<Item>
  extends Omit<FlatListProps<Item>, "horizontal" | "getItemLayout"> {
  /** Between two cells; cells drawn by a renderer of one's own go without. */
  gap?: number;
  /** What a cell draws fills it. A list that knows this width scrolls anywhere without measuring. */
  cellWidth?: number;
  /** Goes back to the first entry when the number of entries changes. Needs `cellWidth`. */
  shouldScrollToStart?: boolean;
  /** Keeps where the list stands, also while it is not drawn. Needs `cellWidth`. */
  place?: RefObject<number>;
}

const SETTLING_TIME = 300;

const isFilled = (data: HorizontalFlatListProps<unknown>["data"]): boolean =>
  Array.from(data ?? []).some((entry) => entry !== null);

function useScrollToStart<Item>(
  list: RefObject<ListHandle<Item> | null>,
  { data, shouldScrollToStart, cellWidth }: HorizontalFlatListProps<Item>,
): void {
  const count = data?.length ?? 0;
  const shouldScroll = Boolean(shouldScrollToStart && cellWidth) && isFilled(data);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number of entries is a reason to scroll
  useEffect(() => {
    if (shouldScroll) {
      const timer = setTimeout(
        () => list.current?.scrollToIndex({ index: 0, viewPosition: 0, animated: false }),
        SETTLING_TIME,
      );
      return () => clearTimeout(timer);
    }
  }, [list, count, shouldScroll]);
}

function usePlace<Item>(
  list: RefObject<ListHandle<Item> | null>,
  place: RefObject<number> | undefined,
): Pick<FlatListProps<Item>, "onScroll" | "onContentSizeChange"> | undefined {
  const isRestored = useRef(false);
  return (
    place && {
      onScroll({ nativeEvent }) {
        place.current = nativeEvent.contentOffset.x;
      },
      onContentSizeChange() {
        if (!isRestored.current && place.current !== 0) {
          scrollBackTo(list.current, place.current);
        }
        isRestored.current = true;
      },
    }
  );
}

type CellProps = Pick<ViewProps, "style" | "children" | "onLayout"> & {
  onFocusCapture?: (event: FocusEvent) => void;
};

const cellRenderers = new Map<string, FunctionComponent<CellProps>>();

/** The same component for the same sizes: another one would draw every cell anew. */
function cellOf(gap: number, width?: number): FunctionComponent<CellProps> {
  const key = `${gap}/${width}`;
  const size: ViewStyle = width ? { width, flexDirection: "column" } : {};
  const renderCell =
    cellRenderers.get(key) ??
    (({ style, children, onLayout, onFocusCapture }) => (
      <View
        {...{ onFocusCapture }}
        onLayout={measuredFromStart(onLayout)}
        style={[style, size, { marginEnd: gap }]}
      >
        {children}
      </View>
    ));
  cellRenderers.set(key, renderCell);
  return renderCell;
}

/** The list of every carousel. */
export function HorizontalFlatList<Item>(props: HorizontalFlatListProps<Item>) {
  const {
    gap = 0,
    cellWidth,
    shouldScrollToStart,
    place,
    initialNumToRender,
    contentContainerStyle,
    ...list
  } = props;
  const step = cellWidth && cellWidth + gap;
  const ref = useRef<ListHandle<Item>>(null);
  useScrollToStart(ref, props);
  useDesktopScrolling(ref);
  const keepPlace = usePlace(ref, place);
  const window =
    initialNumToRender && !layoutDirection.isRTL
      ? { windowSize: initialNumToRender + 1, maxToRenderPerBatch: initialNumToRender + 1 }
      : undefined;
  return (
    <FlatList
      CellRendererComponent={cellOf(gap, cellWidth)}
      renderScrollComponent={renderListScroller}
      getItemLayout={step ? (_data, index) => ({ length: step, offset: step * index, index }) : undefined}
      {...list}
      {...window}
      {...keepPlace}
      ref={ref}
      horizontal
      bounces={false}
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      initialNumToRender={initialNumToRender}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
