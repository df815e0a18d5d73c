import { InvoiceDocumentsList } from "src/account/billing";
import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";

export default function InvoiceDetailsScreen() {
  const { invoice } = useRouteParams(MainRoutes.INVOICE_DETAILS);
  return (
    <Screen
      header={
        <BackHeader
          testID="invoiceDetailsHeader"
          title={_("Order ID: #{0}", { 0: String(invoice.orderID) })}
        />
      }
    >
      <InvoiceDocumentsList documents={invoice.documents} />
    </Screen>
  );
}
