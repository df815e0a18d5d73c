import type { RootState } from "src/core";
import { Language, useLanguage, useSelector } from "src/core";
import { selectFontSizeModifier } from "src/theme";

interface ComponentHeight {
  /** At the default font size. */
  height: number;
  /** Each of them grows with the font size. */
  numberOfLines: number;
}

const ARABIC_EXTRA_HEIGHT = 10;

/** How much room the selected blocks take together. */
export function useComponentHeight(selectors: readonly ((state: RootState) => ComponentHeight)[]): number {
  const extraHeight = useLanguage() === Language.ARABIC ? ARABIC_EXTRA_HEIGHT : 0;
  const height = useSelector((state) => {
    const modifier = selectFontSizeModifier(state);
    return selectors
      .map((select) => select(state))
      .reduce((sum, block) => sum + block.height + block.numberOfLines * modifier, 0);
  });
  return height + extraHeight;
}
