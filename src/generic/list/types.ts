import type { RefObject } from "react";

export interface PlaceKeeperProps {
  scroller: RefObject<unknown>;
  /** What holds the rows. */
  rows: RefObject<unknown>;
  /** How far the rows in sight have moved by others above them, since the list began. */
  moved: number;
}
