import { _ } from "src/core";
import { BackHeader } from "src/generic";

export const FavoritesAndSavedSearchesHeader = () => <BackHeader title={_("Favorites & Saved searches")} />;
