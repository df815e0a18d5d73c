import { useEffect, useMemo, useRef } from "react";
import { Gesture } from "react-native-gesture-handler";
import { useAnimatedReaction, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { forward } from "./forward";
import { computeMovingIndex } from "./positions";

interface CarouselOptions {
  count: number;
  width: number;
  defaultIndex: number;
  isSwipeable: boolean;
  onDrag: () => void;
  /** Hears of the cell nearest to the middle. */
  onPass: (index: number) => void;
  onMove: (index: number) => void;
  onSettle: (index: number) => void;
}

const DURATION = 300;
/** Leaves vertical scrolling and taps to others. */
const ACTIVATION = 40;
/** How far ahead of the finger its speed carries, in seconds. */
const MOMENTUM = 0.2;

/** The movement of a carousel: `position` is the index of the cell in sight, with fractions between two cells. */
export function useCarousel(options: CarouselOptions) {
  const { count, width, defaultIndex, isSwipeable, onDrag, onPass, onMove, onSettle } = options;
  const position = useSharedValue(defaultIndex);
  /** Where a movement leads: quick steps count from there. */
  const destination = useSharedValue(defaultIndex);
  const touchedAt = useSharedValue(0);
  const grip = useSharedValue({ position: defaultIndex, translation: 0 });
  const last = count - 1;

  useAnimatedReaction(
    () => Math.round(position.value),
    (index, previous) => {
      if (previous !== null && index !== previous) {
        scheduleOnRN(onPass, index);
      }
    },
    [onPass],
  );
  useAnimatedReaction(
    () => computeMovingIndex(position.value),
    (index, previous) => {
      if (index !== null && index !== previous) {
        scheduleOnRN(onMove, index);
      }
    },
    [onMove],
  );

  const { gesture, moveTo } = useMemo(() => {
    const moveTo = (index: number) => {
      "worklet";
      const target = Math.max(0, Math.min(index, last));
      destination.value = target;
      position.value = withTiming(target, { duration: DURATION }, (finished) => {
        if (finished) {
          scheduleOnRN(onSettle, target);
        }
      });
    };
    const follow = (translationX: number) => {
      "worklet";
      const moved = (forward * (translationX - grip.value.translation)) / width;
      position.value = Math.max(0, Math.min(grip.value.position + moved, last));
    };
    const gesture = Gesture.Pan()
      .enabled(isSwipeable)
      .activeOffsetX([-ACTIVATION, ACTIVATION])
      .onBegin(({ absoluteX }) => {
        touchedAt.value = absoluteX;
      })
      .onStart(({ absoluteX, translationX }) => {
        // A busy browser may tell of a quick swipe only when it is nearly over: what lies behind it counts as well.
        const behind = absoluteX - touchedAt.value;
        const missed = behind - Math.max(-ACTIVATION, Math.min(behind, ACTIVATION));
        grip.value = { position: position.value, translation: translationX - missed };
        scheduleOnRN(onDrag);
      })
      .onUpdate(({ translationX }) => follow(translationX))
      .onEnd(({ translationX, velocityX }) => {
        follow(translationX);
        const start = Math.round(grip.value.position);
        const aim = Math.round(position.value + (forward * velocityX * MOMENTUM) / width);
        moveTo(Math.max(start - 1, Math.min(aim, start + 1)));
      });
    return { gesture, moveTo };
  }, [position, destination, touchedAt, grip, last, width, isSwipeable, onDrag, onSettle]);

  const lastBefore = useRef(last);
  useEffect(() => {
    // The cell in sight may have been taken away. Phones are slow to tell where a carousel stands, so it is asked only then.
    if (last < lastBefore.current && destination.value > last) {
      moveTo(last);
    }
    lastBefore.current = last;
  }, [destination, last, moveTo]);

  return {
    position,
    gesture,
    /** Moves on by some cells, as arrow keys do. */
    step(cells: number) {
      if (isSwipeable) {
        moveTo(destination.value + cells);
      }
    },
  };
}
