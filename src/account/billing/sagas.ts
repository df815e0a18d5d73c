import {
  API,
  createKordaCreationResourceSaga,
  createKordaFetchResourceSaga,
  type FetchResourceAction,
  type ResourceCreation,
  selectAPI,
} from "src/api";
import { holds } from "src/api/command";
import { _, EMPTY_ARRAY, Resource, select, watchLatest } from "src/core";
import type { BillingInformation } from "src/domain";
import { showFailedOutcome, Toast } from "src/generic/toast";
import { announcer } from "src/platform/announcer";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { BillingInformationActions, InvoicesActions } from "./reducer";

const fetchBillingInformationSaga = createKordaFetchResourceSaga(
  Resource.BILLING_INFORMATION,
  BillingInformationActions,
);

function* findSaved({
  externalID,
  billingInformation,
}: ResourceCreation<typeof Resource.BILLING_INFORMATION>): SagaGenerator<BillingInformation | null> {
  const api = yield* selectAPI(API.KORDA);
  const held = yield* call([api, api.billingInformation], { externalID });
  const before = (yield* select((state) => state.billingInformation.data)) ?? undefined;
  return holds(held, billingInformation, before) ? held : null;
}

const createBillingInformationSaga = createKordaCreationResourceSaga(
  Resource.BILLING_INFORMATION,
  BillingInformationActions,
  findSaved,
);

function* saveBillingInformation(
  action: Parameters<typeof createBillingInformationSaga>[0],
): SagaGenerator<void> {
  const outcome = yield* createBillingInformationSaga(action);
  if (outcome.status !== "done") {
    showFailedOutcome(outcome, _("We couldn't save the billing information. Please try again later."));
    return;
  }
  // What an earlier try had to tell no longer holds.
  Toast.hide();
  // On screen only the button comes to rest, which a screen reader does not tell.
  announcer.announce(_("Your changes are saved"));
}

export function* billingInformationSaga(): SagaGenerator<void> {
  yield* watchLatest(BillingInformationActions.FETCH, fetchBillingInformationSaga);
  yield* watchLatest(BillingInformationActions.CREATE, saveBillingInformation);
}

/** The backend issues no invoices, so there is nothing to ask it. */
function* fetchInvoicesSaga({ reason }: FetchResourceAction): SagaGenerator<void> {
  yield* put({ type: InvoicesActions.START_FETCH, reason });
  yield* put({ type: InvoicesActions.SET, data: EMPTY_ARRAY });
}

export function* invoicesSaga(): SagaGenerator<void> {
  yield* watchLatest(InvoicesActions.FETCH, fetchInvoicesSaga);
}
