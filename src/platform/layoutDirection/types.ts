/** A forced direction holds from the next start on. */
export interface LayoutDirection {
  readonly isRTL: boolean;
  allowRTL(allowed: boolean): void;
  forceRTL(forced: boolean): void;
}
