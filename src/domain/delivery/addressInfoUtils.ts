/*
 * Turns stored addresses into form choices and reads single details out of addresses and their
 * locations. Absent input gives undefined or null instead of an exception.
 */
import type { AddressRole } from "../constants";
import type { AddressInformation, AddressLocation } from "../types";

/** An address as a choice of a form. */
export interface AddressChoice {
  value: number;
  label: string;
  isDefault: boolean;
  displayPriority: number;
  roles: AddressRole[];
}

export const AddressInfoUtils = {
  /** The default address comes first. */
  mapAddressInfoToChoice: ({ id, name, isDefault, roles }: AddressInformation): AddressChoice => ({
    value: id,
    label: name,
    isDefault,
    displayPriority: isDefault ? 0 : 1,
    roles,
  }),

  // No other language is tried: a location without a name in the given one yields undefined.
  getAddressLocationName: (
    location: AddressLocation | null | undefined,
    language: string,
  ): string | undefined => location?.name?.[language],

  getAddressLocationExternalID: (location: AddressLocation | null | undefined): string | undefined =>
    location?.externalID,

  // A missing id or one without a match gives null, never undefined.
  getAddressByID: (
    addresses: readonly AddressInformation[],
    id: number | string | null | undefined,
  ): AddressInformation | null => addresses.find((address) => address.id === id) ?? null,
};
