import { useSelector } from "src/core";
import { Dimensions } from "../dimensions";
import { selectFontSizeModifier } from "./selectors";

/** A size that grows with the user's font size, by as much as the lines of text that it holds. */
export function useAdjustedSize(
  size: number,
  { numberOfLines = 1 }: { numberOfLines?: number } = {},
): number {
  return size + useSelector(selectFontSizeModifier) * numberOfLines;
}

/** The size of small letters, which widths are made for. */
const SMALL_LETTERS = 12;

/** A width that grows with the user's font size, as the words in it do. */
export const useAdjustedWidth = (width: number): number =>
  Math.round(width * (1 + useSelector(selectFontSizeModifier) / SMALL_LETTERS));

const NARROW = 340;

/** Whether the screen is narrow for letters as large as the user chose. */
export const useIsNarrow = (): boolean => Dimensions.screenWidth <= useAdjustedWidth(NARROW);
