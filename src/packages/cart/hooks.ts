import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import type { Ad, PackageOffer } from "src/domain";
import { buySinglePackage, confirmPayment } from "../actions";
import { selectIsCreatingOrder } from "./selectors";

export const useIsCreatingOrder = () => useSelector(selectIsCreatingOrder);

export function useConfirmPayment() {
  const dispatch = useDispatch();
  return useCallback((ad?: Ad) => void dispatch(confirmPayment(ad)), [dispatch]);
}

export function useBuySinglePackage() {
  const dispatch = useDispatch();
  return useCallback(
    (adID: number, offer?: PackageOffer) => {
      if (offer) {
        dispatch(buySinglePackage({ ...offer, adID }));
      }
    },
    [dispatch],
  );
}
