export { FavoriteIcon } from "./FavoriteIcon";
export { useFavorite, useFavorites, useFreshFavorites, useLoadFavorites } from "./hooks";
export { favoritesSaga } from "./sagas";
