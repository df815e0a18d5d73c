export const ZOOM = { min: 1, max: 4, step: 2, pinchedBack: 1.1 } as const;

/** Each double tap zooms in by a step; after the last one the whole picture is shown again. */
export function computeNextZoom(zoom: number): number {
  "worklet";
  return zoom >= ZOOM.max ? ZOOM.min : Math.min(zoom * ZOOM.step, ZOOM.max);
}

/** Keeps the edges of the zoomed picture outside the view or on its borders. */
export function clampOffset(offset: number, zoom: number, length: number): number {
  "worklet";
  const reach = (length * (zoom - 1)) / 2;
  return Math.max(-reach, Math.min(offset, reach));
}

/** Where the picture stands once it is zoomed and the point under the fingers has stayed. `point` counts from the middle. */
export function computeOffset(
  offset: number,
  point: number,
  zoom: number,
  nextZoom: number,
  length: number,
): number {
  "worklet";
  return clampOffset(point - ((point - offset) * nextZoom) / zoom, nextZoom, length);
}
