import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, useSelector } from "src/core";
import { FeaturedBusinessProduct } from "src/domain";
import { selectFeaturedBusiness, selectSearchedCategoryExternalID } from "./selectors";
import { shuffle } from "./shuffle";

export const useFeaturedBusiness = () => useSelector(selectFeaturedBusiness);

/** In another order at each call, so that no business always stands first. */
export const useShuffleFeaturedBusiness = () => shuffle(useFeaturedBusiness());

export function useLoadFeaturedBusiness(
  reason: ResourceFetchReason,
  product: FeaturedBusinessProduct,
  categoryExternalID: string | undefined,
): () => void {
  const dispatch = useDispatch();
  return useCallback(
    () => void dispatch(loadResource(Resource.FEATURED_BUSINESS, reason, { categoryExternalID, product })),
    [dispatch, reason, product, categoryExternalID],
  );
}

/** Keeps the featured businesses of the searched category loaded. */
export function useFetchFeaturedBusiness(): void {
  const categoryExternalID = useSelector(selectSearchedCategoryExternalID);
  const load = useLoadFeaturedBusiness(
    ResourceFetchReason.FULL_FOREGROUND_REFRESH,
    FeaturedBusinessProduct.FEATURED,
    categoryExternalID,
  );
  useEffect(() => {
    if (categoryExternalID) {
      load();
    }
  }, [categoryExternalID, load]);
}
