import { createResourceSelector } from "src/api";
import { Resource } from "src/core";

export const selectBillingInformation = createResourceSelector(Resource.BILLING_INFORMATION);
export const selectInvoices = createResourceSelector(Resource.INVOICES);
