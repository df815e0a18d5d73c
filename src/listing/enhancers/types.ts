import type { ReactNode } from "react";
import type { ListLayoutType, ListViewTypes } from "src/core";
import type { DFPVisualisation } from "src/dfp/constants";
import type { LiteAd } from "src/domain";
import type { SearchRootState } from "src/search/engine";
import type { StateWithSession } from "src/session/types";

type ViewType<Name extends keyof typeof ListViewTypes> = (typeof ListViewTypes)[Name];

interface ListHeaderRow {
  viewType: ViewType<"LIST_HEADER">;
  renderHeader?: () => ReactNode;
}

/** A place for a display ad. */
interface DFPRow {
  viewType: ViewType<"BANNER">;
  /** Counts the places of the list, from 0. */
  index: number;
  visualisation: DFPVisualisation;
}

/** A row that is drawn from its view type alone. */
export interface PlainRow {
  viewType: ViewType<
    | "ELITE_ADS_SECTION_HEADER"
    | "FEATURED_ADS_SECTION_HEADER"
    | "NORMAL_ADS_SECTION_HEADER"
    | "FALLBACK_SLOTS_SEPARATOR"
    | "INTERSCROLLER"
    | "SMALL_HORIZONTAL_PLACEHOLDER"
    | "MEDIUM_HORIZONTAL_PLACEHOLDER"
    | "SMALL_VERTICAL_PLACEHOLDER"
    | "LARGE_VERTICAL_PLACEHOLDER"
    | "EXPAND_YOUR_SEARCH"
    | "NO_RESULTS"
  >;
}

/** A row of an ad list: an ad, or whatever stands between the ads. */
export type ListRow = LiteAd | ListHeaderRow | DFPRow | PlainRow;

export interface HitsEnhancerContext {
  /** The whole store, as far as enhancers read it. */
  readonly state: SearchRootState & StateWithSession;
  /** Rows that the screen puts in front of the hits. */
  readonly initialElements: readonly ListRow[];
  readonly layoutType?: ListLayoutType;
  /** How far a search stands that the screen runs by itself. */
  readonly loading?: boolean;
  readonly fetchedAll?: boolean;
  readonly hasFailed?: boolean;
}

/** Arranges the rows of an ad list; may change the list in place. */
export type HitsEnhancer = (rows: ListRow[], context: HitsEnhancerContext) => ListRow[];
