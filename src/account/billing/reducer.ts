import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: billingInformationReducer, actions: BillingInformationActions } =
  createResourceReducer(Resource.BILLING_INFORMATION);

export const { reducer: invoicesReducer, actions: InvoicesActions } = createResourceReducer(
  Resource.INVOICES,
);
