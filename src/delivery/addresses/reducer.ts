import { ResourceActionStatus } from "src/api";
import { Resource } from "src/core";
import { createListReducer } from "../createListReducer";
import { AddressesAction } from "./actions";

const listReducer = createListReducer(Resource.ADDRESS_INFORMATION);

/** An edit counts as being saved just as a new address does. */
export const addressesReducer: typeof listReducer = (previous, action) => {
  const state = listReducer(previous, action);
  switch (action.type) {
    case AddressesAction.EDIT_ADDRESS:
      return { ...state, creation: { status: ResourceActionStatus.LOADING, error: null } };
    case AddressesAction.EDIT_DONE:
      return { ...state, creation: { status: ResourceActionStatus.INITIAL, error: null } };
    default:
      return state;
  }
};
