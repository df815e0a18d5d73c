import { layoutDirection } from "src/platform/layoutDirection";

/** To which side pages move when the next one comes: they follow each other in reading order. */
export const forward = layoutDirection.isRTL ? 1 : -1;
