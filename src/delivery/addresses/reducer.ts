import type { Reducer, UnknownAction } from "redux";
import { ResourceActionStatus } from "src/api";
import { Resource, type RootState } from "src/core";
import type { AddressInformation } from "src/domain";
import { createListReducer } from "../createListReducer";
import { AddressesAction } from "./actions";

const listReducer = createListReducer(Resource.ADDRESS_INFORMATION);

type AddressesState = RootState[typeof Resource.ADDRESS_INFORMATION];
type AddressesChange = UnknownAction & { data?: AddressInformation };

/** An edit counts as being saved just as a new address does. */
export const addressesReducer: Reducer<AddressesState, AddressesChange> = (previous, action) => {
  const state: AddressesState = listReducer(previous, action);
  switch (action.type) {
    case AddressesAction.INSERT:
      return { ...state, addedID: action.data?.id };
    case AddressesAction.EDIT_ADDRESS:
      return { ...state, creation: { status: ResourceActionStatus.LOADING, error: null } };
    case AddressesAction.EDIT_DONE:
      return { ...state, creation: { status: ResourceActionStatus.INITIAL, error: null } };
    default:
      return state;
  }
};
