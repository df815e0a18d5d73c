import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { anyLoad, loadResource, ResourceFetchReason, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { type Ad, type Order, ProductStatus } from "src/domain";
import { useUserExternalID } from "src/session";
import { activateAd, consumePackage } from "../actions";
import { toApplyPackageError } from "./applyError";
import { selectOrderCreationError, selectOrders } from "./selectors";

export const useOrders = () => useSelector(selectOrders);

export function useConsumePackage() {
  const dispatch = useDispatch();
  return useCallback((ad: Ad, order?: Order) => void dispatch(consumePackage(ad, order)), [dispatch]);
}

export function useActivateAd() {
  const dispatch = useDispatch();
  return useCallback((ad: Ad, order?: Order) => void dispatch(activateAd(ad, order)), [dispatch]);
}

export function useLoadOrders(
  reason: ResourceFetchReason = ResourceFetchReason.FULL_FOREGROUND_REFRESH,
  status: ProductStatus = ProductStatus.ACTIVE,
): () => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return useCallback(() => {
    if (userExternalID) {
      dispatch(loadResource(Resource.ORDERS, reason, { userExternalID, status }));
    }
  }, [dispatch, reason, status, userExternalID]);
}

/** Also while a held list is asked for again: a purchase just made may be in that answer only. */
export const useIsLoadingOrders = () => useIsResourceInFetchState(Resource.ORDERS, anyLoad);

/** Why the last attempt to apply a purchase failed. */
export const useApplyPackageError = () => toApplyPackageError(useSelector(selectOrderCreationError));
