import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { AddressPayload } from "../types";

export const AddressesAction = {
  ...actionsOfResource(Resource.ADDRESS_INFORMATION),
  SET_DEFAULT_ADDRESS: "ADDRESSINFORMATION/SET_DEFAULT_ADDRESS",
  DELETE_ADDRESS: "ADDRESSINFORMATION/DELETE_ADDRESS",
  EDIT_ADDRESS: "ADDRESSINFORMATION/EDIT_ADDRESS",
  EDIT_DONE: "ADDRESSINFORMATION/EDIT_DONE",
} as const;

export type ChangeAddressAction = {
  type: (typeof AddressesAction)["SET_DEFAULT_ADDRESS" | "DELETE_ADDRESS" | "EDIT_ADDRESS"];
  userExternalID: string;
  addressID: number;
  isDefault: boolean;
  isDeleted: boolean;
  address?: AddressPayload;
};
