import { useSelector } from "src/core";
import { selectFontSizeModifier } from "./selectors";

/** A size that grows with the user's font size, by as much as the lines of text that it holds. */
export function useAdjustedSize(
  size: number,
  { numberOfLines = 1 }: { numberOfLines?: number } = {},
): number {
  return size + useSelector(selectFontSizeModifier) * numberOfLines;
}
