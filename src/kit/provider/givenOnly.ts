import type { DrawingProps } from "../types";

/** A size that the caller leaves out must not take away the drawing's own. */
export const givenOnly = (props: DrawingProps): DrawingProps =>
  Object.fromEntries(Object.entries(props).filter(([, value]) => value !== undefined));
