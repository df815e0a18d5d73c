import { useCallback, useEffect, useRef, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import type { MapCamera, MapRegion } from "../types.ts";
import type { ShownMap } from "./context.ts";
import { type MapView, type Size, toView } from "./mercator.ts";

const DURATION = 250;

const easeOut = (progress: number) => 1 - (1 - progress) ** 3;
const between = (from: number, to: number, progress: number) => from + (to - from) * progress;

const viewBetween = (from: MapView, to: MapView, progress: number): MapView => ({
  centre: {
    x: between(from.centre.x, to.centre.x, progress),
    y: between(from.centre.y, to.centre.y, progress),
  },
  zoom: between(from.zoom, to.zoom, progress),
});

/**
 * What the map shows. People move it freely; it follows `target` each time that one changes. Nothing is shown until the
 * map's size is known.
 */
export function useMapView(
  target: MapRegion | MapCamera | undefined,
  initial: MapRegion | MapCamera | undefined,
) {
  const [map, setMap] = useState<ShownMap | null>(null);
  const latest = useRef<ShownMap | null>(null);
  const frame = useRef(0);
  const targetKey = JSON.stringify(target);
  const followedKey = useRef(targetKey);

  const show = useCallback((next: ShownMap) => {
    latest.current = next;
    setMap(next);
  }, []);

  /** Changes the view at once, or smoothly. */
  const change = useCallback(
    (move: (view: MapView, size: Size) => MapView, isSmooth = false) => {
      cancelAnimationFrame(frame.current);
      const start = latest.current;
      if (!start) {
        return;
      }
      const end = move(start.view, start.size);
      if (!isSmooth) {
        show({ ...start, view: end });
        return;
      }
      const began = performance.now();
      const advance = (now: number) => {
        const progress = Math.min(1, Math.max(0, now - began) / DURATION);
        show({
          size: latest.current?.size ?? start.size,
          view: viewBetween(start.view, end, easeOut(progress)),
        });
        if (progress < 1) {
          frame.current = requestAnimationFrame(advance);
        }
      };
      frame.current = requestAnimationFrame(advance);
    },
    [show],
  );

  useEffect(() => {
    if (target && followedKey.current !== targetKey) {
      change((_view, size) => toView(target, size), true);
    }
    followedKey.current = targetKey;
  }, [target, targetKey, change]);
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const size = { width: layout.width, height: layout.height };
    const first = target ?? initial;
    if (size.width > 0 && size.height > 0 && first) {
      show({ size, view: latest.current?.view ?? toView(first, size) });
    }
  };
  return { map, latest, change, onLayout };
}
