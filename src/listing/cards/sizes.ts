import { isIOS, ListViewTypes } from "src/core";
import type { RowSize } from "src/generic";
import { Dimensions } from "src/theme";

export interface Size {
  width: number;
  height: number;
}

/** Sizes that a list's owner gives to cells that are no cards; 0 counts as not given. */
export interface LayoutConfig {
  elementsConfig?: Partial<Record<ListViewTypes, Partial<Size>>>;
}

const { screenWidth, screenHeight, elementSpacing: MARGIN } = Dimensions;

/** What a list's padding leaves of the window. */
const CONTENT_WIDTH = screenWidth - 2 * MARGIN;

/** Android sets text lines a little higher. */
const ANDROID_LINE_EXTRA = 0.2;
const NO_SIZE: Size = { width: 0, height: 0 };

interface Shape extends Size {
  /** Each of them grows with the font size. */
  lines: number;
}

const wide = (height: number, lines: number): Shape => ({ width: CONTENT_WIDTH - 2 * MARGIN, height, lines });
const half = (height: number, lines: number): Shape => ({
  width: CONTENT_WIDTH / 2 - 2 * MARGIN,
  height,
  lines,
});

const CARDS: Partial<Record<ListViewTypes, Shape>> = {
  [ListViewTypes.SMALL_HORIZONTAL_CARD_ITEM]: wide(138, 5),
  [ListViewTypes.SMALL_HORIZONTAL_PLACEHOLDER]: wide(138, 5),
  [ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM]: wide(162, 6),
  [ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER]: wide(162, 6),
  [ListViewTypes.LARGE_HORIZONTAL_CARD_ITEM]: wide(192, 7),
  [ListViewTypes.GIANT_HORIZONTAL_CARD_ITEM]: wide(213, 7),
  [ListViewTypes.SMALL_VERTICAL_CARD_ITEM]: half(200, 5),
  [ListViewTypes.SMALL_VERTICAL_PLACEHOLDER]: half(200, 5),
  [ListViewTypes.MEDIUM_VERTICAL_CARD_ITEM]: half(206, 6),
  [ListViewTypes.LARGE_VERTICAL_CARD_ITEM]: half(230, 7),
  [ListViewTypes.LARGE_VERTICAL_PLACEHOLDER]: half(230, 7),
  [ListViewTypes.LARGE_FULL_SCREEN_CARD]: wide(460, 6),
  [ListViewTypes.LARGE_FULL_SCREEN_CARD_PLACEHOLDER]: wide(460, 6),
  [ListViewTypes.GIANT_FULL_SCREEN_CARD]: wide(497, 7),
  [ListViewTypes.GIANT_FULL_SCREEN_CARD_PLACEHOLDER]: wide(497, 7),
};

const SECTION_HEADER: Shape = { width: CONTENT_WIDTH, height: 48, lines: 1 };
const SECTION_HEADERS: Partial<Record<ListViewTypes, Shape>> = {
  [ListViewTypes.NORMAL_ADS_SECTION_HEADER]: SECTION_HEADER,
  [ListViewTypes.ELITE_ADS_SECTION_HEADER]: SECTION_HEADER,
  [ListViewTypes.FEATURED_ADS_SECTION_HEADER]: SECTION_HEADER,
};

const OTHER_CELLS: Partial<Record<ListViewTypes, Size>> = {
  [ListViewTypes.LIST_HEADER]: { width: CONTENT_WIDTH, height: 300 },
  [ListViewTypes.BANNER]: { width: CONTENT_WIDTH, height: Dimensions.bannerDefaultHeight },
  [ListViewTypes.INTERSCROLLER]: {
    width: Dimensions.INTERSCROLLER_WIDTH,
    height: Dimensions.INTERSCROLLER_HEIGHT,
  },
  [ListViewTypes.NO_RESULTS]: { width: CONTENT_WIDTH, height: 500 },
  [ListViewTypes.EXPAND_YOUR_SEARCH]: { width: CONTENT_WIDTH, height: screenHeight / 3 },
};

/** The size of a card without its margin, or of a section header. */
export function computeDimensionFromType(viewType: ListViewTypes, fontSizeModifier = 0): Size {
  const shape = CARDS[viewType] ?? SECTION_HEADERS[viewType];
  const lineAllowance = fontSizeModifier + (isIOS() ? 0 : ANDROID_LINE_EXTRA);
  return shape ? { width: shape.width, height: shape.height + shape.lines * lineAllowance } : NO_SIZE;
}

const cardStyles = new Map<string, { height: number; margin: number }>();

/**
 * Without a width: a card fills its cell, also when the window changes. The same object for the same arguments, so that a
 * card is not drawn anew for its style.
 */
export function computeCardStyle(viewType: ListViewTypes, fontSizeModifier = 0) {
  const key = `${viewType}-${fontSizeModifier}`;
  const style = cardStyles.get(key) ?? {
    height: computeDimensionFromType(viewType, fontSizeModifier).height,
    margin: MARGIN,
  };
  cardStyles.set(key, style);
  return style;
}

function computeCellSize(
  viewType: ListViewTypes,
  { elementsConfig }: LayoutConfig,
  fontSizeModifier: number,
): Size {
  const own = OTHER_CELLS[viewType] ?? computeDimensionFromType(viewType, fontSizeModifier);
  if (viewType in CARDS) {
    return { width: own.width + 2 * MARGIN, height: own.height + 2 * MARGIN };
  }
  const given = elementsConfig?.[viewType];
  return { width: given?.width || own.width, height: given?.height || own.height };
}

/** What a row of a list of ads needs. */
export function computeRowSize(
  viewType: ListViewTypes | undefined,
  config: LayoutConfig = {},
  fontSizeModifier = 0,
): RowSize {
  const { width, height } =
    viewType === undefined ? NO_SIZE : computeCellSize(viewType, config, fontSizeModifier);
  return { height, isHalf: width > 0 && width <= CONTENT_WIDTH / 2 };
}
