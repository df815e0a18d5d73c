import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useDispatch } from "react-redux";
import {
  anyLoad,
  type FetchStateFilters,
  loadResource,
  ResourceFetchReason,
  useIsResourceInErrorState,
  useIsResourceInFetchState,
} from "src/api";
import { useFresh } from "src/api/fresh";
import { Resource, useSelector } from "src/core";
import type { DeliveryOrderState } from "src/domain";
import { useUserExternalID } from "src/session";
import type { DeliveryOrderInfo } from "../types";
import { SELLING_LISTS, selectOrdersOfAd, selectSellingRows } from "./selectors";

const { USER_REFRESH, UNKNOWN } = ResourceFetchReason;
const FIRST_LOAD_OR_REFRESH: FetchStateFilters = { ...anyLoad, reasons: [USER_REFRESH, UNKNOWN] };

/** Each shows as a placeholder card. */
const EMPTY_SLOTS: readonly null[] = Array.from({ length: 6 }, () => null);

export function useLoadSellingDeliveryOrders(
  state: DeliveryOrderState,
  reason: ResourceFetchReason = USER_REFRESH,
): () => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return useCallback(() => {
    if (userExternalID) {
      dispatch(loadResource(SELLING_LISTS[state], reason, { userExternalID }));
    }
  }, [dispatch, state, reason, userExternalID]);
}

/** The rows of a seller's tab. They are loaded on every focus, but never for a visitor. */
export function useOrders(state: DeliveryOrderState) {
  const rows = useSelector(selectSellingRows[state]);
  const isSignedIn = Boolean(useUserExternalID());
  const isLoading = useIsResourceInFetchState(SELLING_LISTS[state], FIRST_LOAD_OR_REFRESH) && isSignedIn;
  const hasFailed = useIsResourceInErrorState(SELLING_LISTS[state]);
  const orders: readonly (DeliveryOrderInfo | null)[] = isLoading && rows.length === 0 ? EMPTY_SLOTS : rows;
  useFocusEffect(useLoadSellingDeliveryOrders(state, UNKNOWN));
  useFresh(SELLING_LISTS[state]);
  return { orders, isRefreshing: isLoading && rows.length > 0, hasFailed };
}

export const useSellingOrders = (adExternalID: string) =>
  useSelector((state) => selectOrdersOfAd(state, adExternalID));

export function useLoadSellingOrders(adExternalID: string, status: DeliveryOrderState): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(loadResource(Resource.SELLING_DELIVERY_ORDER_DETAILS, UNKNOWN, { adExternalID, status }));
  }, [dispatch, adExternalID, status]);
}

export const useIsFetchingSellingOrders = () =>
  useIsResourceInFetchState(Resource.SELLING_DELIVERY_ORDER_DETAILS, FIRST_LOAD_OR_REFRESH);
