import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, type RootState, useSelector } from "src/core";
import type { Ad } from "src/domain";
import { useUserExternalID } from "src/session";
import { toggleFavorite } from "../actions";
import { selectFavorites, selectIsAdFavorite } from "../selectors";

export const useFavorites = () => useSelector(selectFavorites);

export function useFavorite(ad: Ad): [isFavorite: boolean, toggle: () => void] {
  const dispatch = useDispatch();
  const isFavorite = useSelector((state: RootState) => selectIsAdFavorite(state, ad.externalID));
  return [isFavorite, useCallback(() => void dispatch(toggleFavorite(ad)), [dispatch, ad])];
}

export function useLoadFavorites(reason: ResourceFetchReason = ResourceFetchReason.FULL_FOREGROUND_REFRESH) {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return useCallback(() => {
    if (userExternalID) {
      dispatch(loadResource(Resource.FAVORITES, reason, { userExternalID }));
    }
  }, [dispatch, reason, userExternalID]);
}
