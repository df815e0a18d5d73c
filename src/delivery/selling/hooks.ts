import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import {
  anyLoad,
  type FetchStateFilters,
  loadResource,
  ResourceFetchReason,
  useIsResourceInFetchState,
} from "src/api";
import { Resource, useSelector } from "src/core";
import type { DeliveryOrderState } from "src/domain";
import { useUserExternalID } from "src/session";
import type { DeliveryOrderInfo } from "../types";
import { SELLING_LISTS, selectOrdersOfAd, selectSellingRows } from "./selectors";

const { USER_REFRESH, UNKNOWN } = ResourceFetchReason;
const REFRESH: FetchStateFilters = { ...anyLoad, reasons: [USER_REFRESH] };
const FIRST_LOAD_OR_REFRESH: FetchStateFilters = { ...anyLoad, reasons: [USER_REFRESH, UNKNOWN] };

/** Each shows as a placeholder card. */
const EMPTY_SLOTS: readonly null[] = Array.from({ length: 6 }, () => null);

export function useLoadSellingDeliveryOrders(state: DeliveryOrderState): () => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return useCallback(() => {
    if (userExternalID) {
      dispatch(loadResource(SELLING_LISTS[state], USER_REFRESH, { userExternalID }));
    }
  }, [dispatch, state, userExternalID]);
}

/** The rows of a seller's tab. They are loaded on every focus, and change only while no load runs. */
export function useOrders(state: DeliveryOrderState) {
  const rows = useSelector(selectSellingRows[state]);
  const isLoading = useIsResourceInFetchState(SELLING_LISTS[state], REFRESH);
  const [orders, setOrders] = useState<readonly (DeliveryOrderInfo | null)[]>(EMPTY_SLOTS);
  useEffect(() => {
    if (!isLoading) {
      setOrders(rows);
    }
  }, [isLoading, rows]);
  useFocusEffect(useLoadSellingDeliveryOrders(state));
  return { isLoading, orders };
}

export const useSellingOrders = (adExternalID: string) =>
  useSelector((state) => selectOrdersOfAd(state, adExternalID));

export function useLoadSellingOrders(adExternalID: string, status: DeliveryOrderState): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(loadResource(Resource.SELLING_DELIVERY_ORDER_DETAILS, USER_REFRESH, { adExternalID, status }));
  }, [dispatch, adExternalID, status]);
}

export const useIsFetchingSellingOrders = () =>
  useIsResourceInFetchState(Resource.SELLING_DELIVERY_ORDER_DETAILS, FIRST_LOAD_OR_REFRESH);
