import { useCallback } from "react";
import { useDispatch } from "react-redux";
import {
  createResource,
  loadResource,
  type ResourceFetchReason,
  useIsResourceCreationInLoadingState,
} from "src/api";
import { Resource, useSelector } from "src/core";
import type { BillingInformation } from "src/domain";
import { useUserExternalID } from "src/session";
import { selectBillingInformation, selectInvoices } from "./selectors";

export const useBillingInformation = () => useSelector(selectBillingInformation);
export const useInvoices = () => useSelector(selectInvoices);

export const useIsSavingBillingInformation = () =>
  useIsResourceCreationInLoadingState(Resource.BILLING_INFORMATION);

export function useLoadBillingInformation(reason: ResourceFetchReason): () => void {
  const dispatch = useDispatch();
  const externalID = useUserExternalID();
  return useCallback(() => {
    if (externalID) {
      dispatch(loadResource(Resource.BILLING_INFORMATION, reason, { externalID }));
    }
  }, [dispatch, reason, externalID]);
}

export function useSubmitBillingInformation(): (billingInformation: Partial<BillingInformation>) => void {
  const dispatch = useDispatch();
  const externalID = useUserExternalID();
  return useCallback(
    (billingInformation) => {
      if (externalID) {
        dispatch(createResource(Resource.BILLING_INFORMATION, { externalID, billingInformation }));
      }
    },
    [dispatch, externalID],
  );
}
