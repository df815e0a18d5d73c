import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import type { Payment } from "src/domain";

const selectPage = createResourceSelector(Resource.PAYMENTS);

export const selectNextPaymentsURL = (state: RootState) => selectPage(state)?.next;

/** Each once: one that came in between two pages pushes the last of the first page onto the second. */
export const selectPayments = createSelector(
  [(state: RootState): readonly Payment[] => selectPage(state)?.results ?? EMPTY_ARRAY],
  (payments) => [...new Map(payments.map((payment) => [payment.id, payment])).values()],
);
