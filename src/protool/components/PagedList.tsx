import type { ComponentType, ReactElement } from "react";
import { StyleSheet } from "react-native";
import { ResourceActionStatus, ResourceFetchReason, type ResourceFetchState } from "src/api";
import { useFresh } from "src/api/fresh";
import { addTestID, type Resource } from "src/core";
import { List } from "src/generic";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions } from "src/theme";
import { ListFooter } from "./ListFooter";

const { USER_REFRESH, LOAD_NEXT_PAGE, FOREGROUND_REFRESH } = ResourceFetchReason;

interface PagedListProps<Row> {
  /** Where the rows are held. */
  resource: Resource;
  rows: readonly Row[];
  renderRow: (row: Row) => ReactElement;
  /** How the last request for the rows went. */
  fetch: ResourceFetchState;
  hasMore: boolean;
  load: (reason: ResourceFetchReason) => void;
  Placeholder: ComponentType;
  emptyText: string;
  testID: string;
}

const keyOf = ({ externalID }: { externalID: string }) => externalID;

function Footer<Row>({ rows, fetch: { status, reason }, load, Placeholder, emptyText }: PagedListProps<Row>) {
  const isEmpty = rows.length === 0;
  // A refresh has its own spinner, and leaves the rows as they are when it fails.
  const isShown = isEmpty || reason === LOAD_NEXT_PAGE;
  const retry = () => load(isEmpty ? FOREGROUND_REFRESH : LOAD_NEXT_PAGE);
  return (
    isShown && (
      <ListFooter
        status={status}
        isEmpty={isEmpty}
        emptyText={emptyText}
        Placeholder={Placeholder}
        onRetry={retry}
      />
    )
  );
}

/** Cards that are pulled to refresh and load their next page near the end. */
export function PagedList<Row extends { externalID: string }>(props: PagedListProps<Row>) {
  const { resource, rows, renderRow, fetch, hasMore, load, testID } = props;
  useFresh(resource);
  const isLoading = fetch.status === ResourceActionStatus.LOADING;
  return (
    <List
      {...addTestID(testID)}
      rows={rows}
      keyOf={keyOf}
      renderRow={renderRow}
      onEndReached={() => hasMore && !isLoading && load(LOAD_NEXT_PAGE)}
      refreshControl={
        <RefreshControl
          refreshing={isLoading && fetch.reason === USER_REFRESH}
          onRefresh={() => load(USER_REFRESH)}
        />
      }
      footer={<Footer {...props} />}
      contentContainerStyle={styles.content}
    />
  );
}

const { primarySpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { padding: primarySpacing, paddingTop: ternarySpacing },
});
