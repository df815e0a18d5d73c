import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason, selectIsResourceFetchInSuccessState } from "src/api";
import { useReturn } from "src/api/fresh";
import { Resource, type RootState, useSelector, useStore } from "src/core";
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

const selectIsLoaded = selectIsResourceFetchInSuccessState(Resource.FAVORITES);

/** Keeps the saved ads themselves fresh, of which the hearts of other screens only ask whether they are saved. */
export function useFreshFavorites(): void {
  const store = useStore();
  const refresh = useLoadFavorites(ResourceFetchReason.BACKGROUND_REFRESH);
  useReturn(() => {
    if (selectIsLoaded(store.getState())) {
      refresh();
    }
  });
}
