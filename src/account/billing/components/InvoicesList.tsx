import { StyleSheet } from "react-native";
import { ResourceFetchReason, useIsAwaited, useLoadResource } from "src/api";
import { _, addTestID, EMPTY_ARRAY, Resource } from "src/core";
import { GraphicWithTitleAndMessage } from "src/generic";
import { OptionListItem } from "src/generic/rows";
import { FlatList } from "src/generic/scroll";
import { useNavigateToInvoiceDetails } from "src/navigation";
import { RefreshControl } from "src/platform/refreshControl";
import { Icons } from "src/theme";
import { useInvoices } from "../hooks";
import type { Invoice } from "../types";
import { getDividers, useIssueDate } from "./invoiceRows";

function InvoicesListItem({ invoice }: { invoice: Invoice }) {
  const openDetails = useNavigateToInvoiceDetails();
  return (
    <OptionListItem
      {...addTestID("invoicesListItem")}
      title={_("Order ID: #{0}", { 0: invoice.orderID })}
      description={useIssueDate(invoice.createdAt)}
      onPress={() => openDetails(invoice)}
    />
  );
}

const NoInvoices = () => (
  <GraphicWithTitleAndMessage
    image={Icons.INVOICE}
    title={_("You don't have invoices")}
    message={`${_("Haven't you tried out featured ads yet?")}\n ${_("Increase your views!")}`}
  />
);

export function InvoicesList() {
  const invoices: readonly Invoice[] = useInvoices() ?? EMPTY_ARRAY;
  const isFetching = useIsAwaited(Resource.INVOICES);
  const refresh = useLoadResource(Resource.INVOICES, ResourceFetchReason.USER_REFRESH);
  return (
    <FlatList
      {...addTestID("invoicesList")}
      {...getDividers(invoices)}
      data={invoices}
      keyExtractor={({ orderID }) => String(orderID)}
      renderItem={({ item }) => <InvoicesListItem invoice={item} />}
      ListEmptyComponent={NoInvoices}
      refreshControl={<RefreshControl refreshing={isFetching} onRefresh={refresh} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
});
