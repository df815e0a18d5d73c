import { useCallback, useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason, useCreateResource } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, EMPTY_ARRAY, Resource, useSelector } from "src/core";
import type { AddressInformation } from "src/domain";
import { alerts } from "src/platform/alerts";
import { useUserExternalID } from "src/session";
import type { AddressPayload } from "../types";
import { AddressesAction, type ChangeAddressAction } from "./actions";
import { selectAddresses } from "./selectors";

export const useAddresses = (): readonly AddressInformation[] => useSelector(selectAddresses) ?? EMPTY_ARRAY;

export function useLoadAddresses(reason: ResourceFetchReason): () => void {
  const dispatch = useDispatch();
  const externalID = useUserExternalID();
  return useCallback(() => {
    if (externalID) {
      dispatch(loadResource(Resource.ADDRESS_INFORMATION, reason, { externalID }));
    }
  }, [dispatch, reason, externalID]);
}

/**
 * Reads the address book, also when it was read a moment ago: it may lack the address that an ad was given elsewhere since.
 * Answers whether it has come.
 */
export function useNewestAddresses(): boolean {
  const load = useLoadAddresses(ResourceFetchReason.BACKGROUND_REFRESH);
  const { status, askedAt } = useSelector((state) => state.addressInformation.fetch);
  const [askedBefore] = useState(askedAt);
  const [hasCome, setHasCome] = useState(false);
  if (!hasCome && status === ResourceActionStatus.SUCCESS && askedAt !== askedBefore) {
    setHasCome(true);
  }
  useEffect(load, [load]);
  useFresh(Resource.ADDRESS_INFORMATION);
  return hasCome;
}

export function useSubmitAddress(): (address: AddressPayload) => void {
  const create = useCreateResource(Resource.ADDRESS_INFORMATION);
  const userExternalID = useUserExternalID();
  return (address) => {
    if (userExternalID) {
      create({ userExternalID, address });
    }
  };
}

function useChangeAddress(): (change: Omit<ChangeAddressAction, "userExternalID">) => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return (change) => {
    if (userExternalID) {
      dispatch({ ...change, userExternalID });
    }
  };
}

export function useEditAddress() {
  const change = useChangeAddress();
  return (address: AddressPayload, addressID: number, isDefault: boolean) =>
    change({ type: AddressesAction.EDIT_ADDRESS, addressID, isDefault, isDeleted: false, address });
}

export function useSetDefaultAddress() {
  const change = useChangeAddress();
  return (addressID: number) =>
    change({ type: AddressesAction.SET_DEFAULT_ADDRESS, addressID, isDefault: true, isDeleted: false });
}

export function useDeleteAddress() {
  const change = useChangeAddress();
  return (addressID: number, isDefault: boolean) =>
    change({ type: AddressesAction.DELETE_ADDRESS, addressID, isDefault, isDeleted: true });
}

/** Asks before it deletes. */
export function useFinalizeDeleteAddress({ id, name, isDefault }: AddressInformation): () => void {
  const deleteAddress = useDeleteAddress();
  return () =>
    alerts.alert(_("Delete address: {name}", { name }), _("Are you sure you want to delete this address?"), [
      { text: _("Cancel"), style: "cancel" },
      { text: _("Delete"), style: "destructive", onPress: () => deleteAddress(id, isDefault) },
    ]);
}
