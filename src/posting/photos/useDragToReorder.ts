import { useEffect, useRef, useState } from "react";
import type { GestureResponderEvent, ScrollViewProps, ViewProps } from "react-native";
import { useEnableScroll, useStrip } from "src/generic";
import { FORWARD } from "src/kit";
import { clamp, ITEM_LENGTH, moveEntry } from "./stripLayout";

/** A finger that only taps moves less. */
const SLIP = 10;
/** Within this distance of the strip's edge, a dragged item scrolls the strip. */
const EDGE = 20;
const SCROLL_STEP = 7;
const SCROLL_INTERVAL = 16;

interface Grip {
  key: string;
  /** Where the pointer took hold. */
  pageX: number;
  pageY: number;
  /** Where the item stood then, and stands now, from the strip's visible start. */
  origin: number;
  inView: number;
  /** The strip follows the pointer from the first movement on; before that the item's own press does. */
  isFollowed: boolean;
  /** The item has been moved on purpose. */
  isMoved: boolean;
  onTap: () => void;
}

/** Lets the items of a horizontal strip be dragged to other places. Distances count from where reading begins. */
export function useDragToReorder(keys: readonly string[], onReorder: (keys: string[]) => void) {
  const { strip, size, scrollTo, distanceAt } = useStrip();
  const enableScroll = useEnableScroll();
  const grip = useRef<Grip | null>(null);
  const scrolled = useRef(0);
  const [dragged, setDragged] = useState<{ key: string; position: number } | null>(null);

  const positionOf = ({ inView }: Grip) =>
    clamp(inView + scrolled.current, 0, (keys.length - 1) * ITEM_LENGTH);
  const orderWith = (key: string, position: number) =>
    moveEntry(keys, key, Math.round(position / ITEM_LENGTH));
  const show = (held: Grip) => setDragged({ key: held.key, position: positionOf(held) });

  const begin = (key: string, { nativeEvent }: GestureResponderEvent, onTap: () => void) => {
    const { pageX, pageY } = nativeEvent;
    const origin = keys.indexOf(key) * ITEM_LENGTH - scrolled.current;
    grip.current = { key, pageX, pageY, origin, inView: origin, isFollowed: false, isMoved: false, onTap };
    enableScroll(false);
    show(grip.current);
  };

  const move = ({ nativeEvent }: GestureResponderEvent) => {
    const held = grip.current;
    if (held) {
      const way = nativeEvent.pageX - held.pageX;
      held.inView = held.origin + way * FORWARD;
      held.isMoved ||= Math.hypot(way, nativeEvent.pageY - held.pageY) >= SLIP;
      show(held);
    }
  };

  const drop = () => {
    const held = grip.current;
    if (held) {
      grip.current = null;
      onReorder(orderWith(held.key, positionOf(held)));
      setDragged(null);
      enableScroll(true);
      if (!held.isMoved) {
        held.onTap();
      }
    }
  };

  const scrollAtEdge = useRef(() => {});
  scrollAtEdge.current = () => {
    const held = grip.current;
    if (held?.isMoved) {
      const direction = Number(held.inView + ITEM_LENGTH > size.viewport - EDGE) - Number(held.inView < EDGE);
      scrolled.current = clamp(scrolled.current + direction * SCROLL_STEP, 0, size.content - size.viewport);
      scrollTo(scrolled.current, false);
      show(held);
    }
  };
  const isDragging = dragged !== null;
  useEffect(() => {
    if (isDragging) {
      const timer = setInterval(() => scrollAtEdge.current(), SCROLL_INTERVAL);
      return () => clearInterval(timer);
    }
  }, [isDragging]);

  const surface: ViewProps = {
    onMoveShouldSetResponderCapture: () => {
      if (grip.current) {
        grip.current.isFollowed = true;
      }
      return grip.current !== null;
    },
    onResponderGrant: move,
    onResponderMove: move,
    onResponderRelease: drop,
    onResponderTerminate: drop,
    onResponderTerminationRequest: () => false,
  };

  const scroller = {
    ...strip,
    scrollEnabled: !isDragging,
    scrollEventThrottle: SCROLL_INTERVAL,
    // The strip keeps its place when photos come and go.
    onContentSizeChange: (width) => {
      size.content = width;
    },
    onScroll: ({ nativeEvent }) => {
      if (!grip.current) {
        scrolled.current = distanceAt(nativeEvent.contentOffset.x);
      }
    },
  } satisfies ScrollViewProps;

  const shownOrder = dragged ? orderWith(dragged.key, dragged.position) : keys;
  return {
    surface,
    scroller,
    begin,
    reveal: (place: number) =>
      scrollTo(Math.max(0, place * ITEM_LENGTH - (size.viewport - ITEM_LENGTH) / 2), true),
    endPress: () => !grip.current?.isFollowed && drop(),
    draggedKey: dragged?.key,
    positionOfKey: (key: string) =>
      key === dragged?.key ? dragged.position : shownOrder.indexOf(key) * ITEM_LENGTH,
  };
}
