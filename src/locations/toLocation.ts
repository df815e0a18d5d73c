import type { Location } from "src/domain";
import type { LocationRow } from "./types";

/** The place without the marks of its row, so that it always makes the same search. */
export const toLocation = ({
  isSeeAllOption: _all,
  count: _count,
  _highlightResult,
  ...location
}: LocationRow): Location => location;
