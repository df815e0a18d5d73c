import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useIsResourceCreationInLoadingState } from "src/api";
import { Resource, useSelector } from "src/core";
import type { Ad, DraftAd, DraftDeliveryInformation, ExtraFieldValue, FullAd } from "src/domain";
import { clearDraftAd, DraftAdActions, submitAd, updateDraftAd, updateDraftAdField } from "./actions";
import {
  selectDeliveryInformation,
  selectDraftAd,
  selectDraftAdAsFullAd,
  selectDraftAdFromFullAd,
  selectDraftAdResource,
  selectExtraFieldValue,
  selectFlatCategoryFieldsForDraftAd,
  selectIsFreeAdUndertakingAvailableForAd,
  selectPhotosExternalIDs,
} from "./selectors";
import type { DraftKey, DraftValues } from "./types";

export const useDraftAd = () => useSelector(selectDraftAd);

export const useDraftAdAsFullAd = () => useSelector(selectDraftAdAsFullAd);

export const useDraftAdPhotoExternalIDs = () => useSelector(selectPhotosExternalIDs);

export const useDraftAdDeliveryInformation = () => useSelector(selectDeliveryInformation);

export const useDraftAdValue = <Key extends keyof DraftAd>(key: Key) =>
  useSelector((state) => selectDraftAd(state)?.[key] ?? null);

/** Whether the draft itself says how buyers reach the seller. Else the account's settings do. */
export const useHasOwnContactRoles = (): boolean =>
  useSelector((state) => Boolean(selectDraftAdResource(state)?.contactInfo?.roles?.length));

export const useDraftAdExtraFieldValue = (attribute: string) =>
  useSelector((state) => selectExtraFieldValue(state, attribute));

export const useDraftAdDeliveryInfoValue = <Key extends keyof DraftDeliveryInformation>(key: Key) =>
  useSelector((state) => selectDeliveryInformation(state)?.[key] ?? null);

export const useDraftAdFromFullAd = (ad: FullAd) =>
  useSelector((state) => selectDraftAdFromFullAd(state, ad));

export const useDraftAdFields = (categoryID: number | null) =>
  useSelector((state) => selectFlatCategoryFieldsForDraftAd(state, { categoryID }));

export const useIsFreeAdUndertakingAvailable = (ad: Ad) =>
  useSelector((state) => selectIsFreeAdUndertakingAvailableForAd(state, ad));

export function useUpdateDraftAdKey() {
  const dispatch = useDispatch();
  return useCallback(
    <Key extends DraftKey>(key: Key, data: DraftValues[Key]) => {
      dispatch(updateDraftAdField(key, data));
    },
    [dispatch],
  );
}

export function useUpdateDraftAdExtraField() {
  const update = useUpdateDraftAdKey();
  return useCallback(
    (attribute: string, value: ExtraFieldValue | undefined) => update(`extraFields.${attribute}`, value),
    [update],
  );
}

export function useUpdateDraftAdDeliveryInformation() {
  const update = useUpdateDraftAdKey();
  return useCallback(
    <Key extends keyof DraftDeliveryInformation>(
      key: Key,
      value: DraftValues[`deliveryInformation.${Key}`],
    ) => update(`deliveryInformation.${key}`, value),
    [update],
  );
}

export function useUpdateDraftAd() {
  const dispatch = useDispatch();
  return useCallback((ad: DraftAd) => void dispatch(updateDraftAd(ad)), [dispatch]);
}

export function useClearDraftAd() {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(clearDraftAd()), [dispatch]);
}

/** Goes on from the ad form to the next step. */
export function useSubmitSellForm() {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(submitAd()), [dispatch]);
}

/** Publishes the draft. */
export function useUpsertAd() {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch({ type: DraftAdActions.CREATE }), [dispatch]);
}

export const useIsCreatingDraftAdResource = () => useIsResourceCreationInLoadingState(Resource.DRAFT_AD);
