export { FavoriteIcon } from "./FavoriteIcon";
export { useFavorite, useFavorites, useIsFetchingFavorites, useLoadFavorites } from "./hooks";
export { favoritesSaga } from "./sagas";
