import { createResourceReducer, ResourceActionStatus } from "src/api";
import { Resource } from "src/core";
import { OrdersActions } from "../actions";

const { reducer } = createResourceReducer(Resource.ORDERS);

export const ordersReducer: typeof reducer = (previous, action) => {
  const state = reducer(previous, action);
  switch (action.type) {
    case OrdersActions.CONSUME_START:
      return { ...state, creation: { status: ResourceActionStatus.LOADING, error: null } };
    case OrdersActions.CONSUME_SUCCESS:
      return {
        ...state,
        data:
          state.data?.map((order) =>
            String(order.id) === action.productPurchaseID ? { ...order, usages: order.usages + 1 } : order,
          ) ?? null,
        creation: { status: ResourceActionStatus.SUCCESS, error: null },
      };
    default:
      return state;
  }
};
