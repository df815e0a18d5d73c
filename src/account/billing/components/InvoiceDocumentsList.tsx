import { memo } from "react";
import { _, addTestID } from "src/core";
import { DownloadProgressIcon, useDownloadDocument } from "src/generic";
import { FlatList } from "src/generic/scroll";
import { type AccessoryProps, ListItem } from "src/kit";
import type { InvoiceDocument } from "../types";
import { getDividers, useIssueDate } from "./invoiceRows";

const InvoiceDocumentsListItem = memo(function InvoiceDocumentsListItem({
  document,
}: {
  document: InvoiceDocument;
}) {
  const { onPress, status, fileExists } = useDownloadDocument(document);
  return (
    <ListItem
      {...addTestID("invoiceDocumentsListItem")}
      appearance="large"
      title={_("Invoice #{0}", { 0: document.id })}
      description={useIssueDate(document.createdAt)}
      onPress={onPress}
      accessoryRight={(icon: AccessoryProps) => (
        <DownloadProgressIcon {...icon} fileExists={fileExists} status={status} />
      )}
    />
  );
});

export const InvoiceDocumentsList = memo(function InvoiceDocumentsList({
  documents,
}: {
  documents: readonly InvoiceDocument[];
}) {
  return (
    <FlatList
      {...addTestID("invoiceDocumentsList")}
      {...getDividers(documents)}
      data={documents}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <InvoiceDocumentsListItem document={item} />}
    />
  );
});
