import { useEffect } from "react";
import { InvoicesList } from "src/account/billing";
import { ResourceFetchReason, useLoadResource } from "src/api";
import { Resource } from "src/core";
import { Screen } from "src/generic";
import { InvoicesHeader } from "../components/titledHeaders";

export default function InvoicesScreen() {
  const loadInvoices = useLoadResource(Resource.INVOICES, ResourceFetchReason.FULL_FOREGROUND_REFRESH);
  useEffect(loadInvoices, [loadInvoices]);
  return (
    <Screen header={<InvoicesHeader />}>
      <InvoicesList />
    </Screen>
  );
}
