import type { ResourceActionStatus } from "src/api";
import type { Resource } from "src/core";
import type { Category, LiteAd, Location, WidgetBanner } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { FilterCollection } from "src/search/engine";
import type { IconName } from "src/theme";

/** Some ads of one category at one place. */
export interface FeedSection {
  hits: readonly LiteAd[];
  category: Category;
  location?: Location;
  sectionTitle: string;
}

export interface VerticalEntry {
  onPress: () => void;
  /** Also its test identifier. */
  iconName: IconName;
  title: string | null;
  /** On these routes it counts as selected. */
  routeNames: readonly string[];
}

export type CricketSide = "a" | "b";

export interface CricketMatch {
  key: string;
  subtitle?: string;
  message?: string;
  venue?: { city?: string };
  teams?: Partial<Record<CricketSide, { code?: string; country_code?: string }>>;
  innings_a?: { score_str?: string };
  innings_b?: { score_str?: string };
  live?: { batting_team?: CricketSide };
  /** Seconds since the epoch. */
  start_at?: number;
}

/** A live match that is known already may carry only its key and what has changed. */
export interface CricketMatchesData {
  live?: readonly CricketMatch[];
  upcoming?: CricketMatch | null;
  completed?: CricketMatch | null;
}

export interface CricketWidgetState {
  status: ResourceActionStatus;
  data: {
    live: Readonly<Record<string, CricketMatch>>;
    upcoming: CricketMatch | null;
    completed: CricketMatch | null;
  };
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.FEED]: {
      data: readonly FeedSection[];
      params: { filterCollections: readonly ReturnType<FilterCollection["serialize"]>[] };
    };
    [Resource.WIDGET_BANNER]: { data: readonly WidgetBanner[] };
  }
}

declare module "src/core/state/types" {
  interface RootState {
    cricketWidget: CricketWidgetState;
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.PROPERTY_VERTICAL_HOME]: { categorySlug: string };
  }
}
