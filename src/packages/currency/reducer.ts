import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import { ExchangeRateActions } from "../actions";

const { reducer } = createResourceReducer(Resource.EXCHANGE_RATE);

export const exchangeRateReducer: typeof reducer = (previous, action) => {
  const state = reducer(previous, action);
  return action.type === ExchangeRateActions.SET_CURRENT_CURRENCY
    ? { ...state, data: { rates: {}, ...state.data, selectedCurrency: String(action.currency) } }
    : state;
};
