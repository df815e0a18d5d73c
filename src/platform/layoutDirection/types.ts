/** A forced direction holds from the next start on. */
export interface LayoutDirection {
  readonly isRTL: boolean;
  /** The way in which swiped pages follow each other. */
  readonly ofPages: "ltr" | "rtl";
  allowRTL(allowed: boolean): void;
  forceRTL(forced: boolean): void;
}
