import type { Resource } from "src/core";
import type { BillingInformation } from "src/domain";

export interface InvoiceDocument {
  id: number | string;
  /** A date text. */
  createdAt: string;
  url: string;
  /** The ending of the file's name; "pdf" when missing. */
  type?: string;
}

export interface Invoice {
  orderID: number | string;
  /** A date text. */
  createdAt: string;
  documents: readonly InvoiceDocument[];
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.BILLING_INFORMATION]: {
      /** Empty for somebody who has never given any. */
      data: Partial<BillingInformation>;
      params: { externalID: string };
      creation: { externalID: string; billingInformation: Partial<BillingInformation> };
    };
    [Resource.INVOICES]: { data: readonly Invoice[] };
  }
}
