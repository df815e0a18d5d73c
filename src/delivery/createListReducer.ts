import { createResourceReducer } from "src/api";
import type { Resource } from "src/core";

type GrowingList = typeof Resource.ADDRESS_INFORMATION | typeof Resource.ACTIVE_BUYER_DELIVERY_ORDERS;

/** A resource reducer whose data is always a list: a record created before any load becomes a list of one. */
export function createListReducer<Key extends GrowingList>(key: Key) {
  const { reducer, actions } = createResourceReducer(key);
  const listReducer: typeof reducer = (state, action) => {
    const isFirstRecord =
      action.type === actions.INSERT && state?.data === null && !Array.isArray(action.data);
    return reducer(state, isFirstRecord ? { ...action, data: [action.data] } : action);
  };
  return listReducer;
}
