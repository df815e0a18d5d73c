import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, useSelector } from "src/core";
import { selectAdContactInfo, selectContactInfoPhone } from "../selectors";

export const useAdContactInfo = () => useSelector(selectAdContactInfo);
export const useAdContactInfoPhone = () => useSelector(selectContactInfoPhone);

export function useFetchAdContactInfo(externalID?: string | null): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    if (externalID) {
      dispatch(
        loadResource(Resource.AD_CONTACT_INFO, ResourceFetchReason.BACKGROUND_REFRESH, { externalID }),
      );
    }
  }, [dispatch, externalID]);
}
