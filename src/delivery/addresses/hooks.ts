import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import { useUserExternalID } from "src/session";

export function useLoadAddresses(reason: ResourceFetchReason): () => void {
  const dispatch = useDispatch();
  const externalID = useUserExternalID();
  return useCallback(() => {
    if (externalID) {
      dispatch(loadResource(Resource.ADDRESS_INFORMATION, reason, { externalID }));
    }
  }, [dispatch, reason, externalID]);
}

export function useLoadAddressesOnMount(): void {
  const load = useLoadAddresses(ResourceFetchReason.FULL_FOREGROUND_REFRESH);
  useEffect(load, [load]);
}
