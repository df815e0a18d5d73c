import type { Resource } from "src/core";
import type { SavedSearch } from "src/domain";
import type { FavoritesAndSavedSearchesRoutes, MainRoutes } from "src/navigation/constants";

type FavoritesTab = (typeof FavoritesAndSavedSearchesRoutes)[keyof typeof FavoritesAndSavedSearchesRoutes];

/** One line of a saved search's card. */
export interface SavedSearchRow {
  label: string;
  value: string;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.SAVED_SEARCHES]: {
      data: readonly SavedSearch[];
      params: { userExternalID: string };
      creation: { userExternalID: string; search: Pick<SavedSearch, "name" | "params"> };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.FAVORITES_AND_SAVED_SEARCHES]: { screen?: FavoritesTab };
  }
}
