export { FavoriteIcon } from "./FavoriteIcon";
export { useFavorite, useFavorites, useLoadFavorites } from "./hooks";
export { favoritesSaga } from "./sagas";
