import { layoutDirection } from "src/platform/layoutDirection";

export interface SliderScale {
  min: number;
  max: number;
  /** Between two values that can be chosen; 0 lets all be chosen. */
  step: number;
}

/** A continuous slider moves by this share of its length for a key. */
const KEY_SHARE = 0.05;

function snap(value: number, { min, max, step }: SliderScale): number {
  const nearest = step > 0 ? min + Math.round((value - min) / step) * step : value;
  return Math.max(min, Math.min(nearest, max));
}

/** The value at a place on the line, which is counted from the left edge, from 0 to 1. */
export function valueAt(place: number, scale: SliderScale): number {
  const share = layoutDirection.isRTL ? 1 - place : place;
  return snap(scale.min + share * (scale.max - scale.min), scale);
}

export const moveValue = (value: number, steps: number, scale: SliderScale): number =>
  snap(value + steps * (scale.step || KEY_SHARE * (scale.max - scale.min)), scale);
