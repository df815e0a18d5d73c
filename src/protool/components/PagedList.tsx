import { FlashList } from "@shopify/flash-list";
import type { ComponentType, ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceActionStatus, ResourceFetchReason, type ResourceFetchState } from "src/api";
import { _, addTestID } from "src/core";
import { NoResults } from "src/generic";
import { Button, Spinner } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions } from "src/theme";

const { USER_REFRESH, LOAD_NEXT_PAGE, FOREGROUND_REFRESH } = ResourceFetchReason;
const { LOADING, INITIAL, FAILED } = ResourceActionStatus;

interface PagedListProps<Row> {
  rows: readonly Row[];
  renderRow: (info: { item: Row }) => ReactElement;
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
  if (status === LOADING || status === INITIAL) {
    return isEmpty ? (
      <>
        <Placeholder />
        <Placeholder />
        <Placeholder />
      </>
    ) : (
      reason !== USER_REFRESH && (
        <View style={styles.note}>
          <Spinner size="medium" />
        </View>
      )
    );
  }
  if (status === FAILED && (isEmpty || reason === LOAD_NEXT_PAGE)) {
    return (
      <View style={styles.note}>
        <NoResults noResultText={_("Something is wrong but we're on it.")} />
        <Button
          {...addTestID("retryButton")}
          size="medium"
          onPress={() => load(isEmpty ? FOREGROUND_REFRESH : reason)}
        >
          {_("Retry")}
        </Button>
      </View>
    );
  }
  return (
    isEmpty && (
      <View style={styles.note}>
        <NoResults noResultText={emptyText} />
      </View>
    )
  );
}

/** Cards that are pulled to refresh and load their next page near the end. */
export function PagedList<Row extends { externalID: string }>(props: PagedListProps<Row>) {
  const { rows, renderRow, fetch, hasMore, load, testID } = props;
  const isLoading = fetch.status === LOADING;
  return (
    <FlashList
      {...addTestID(testID)}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      onEndReached={() => hasMore && !isLoading && load(LOAD_NEXT_PAGE)}
      onEndReachedThreshold={0.2}
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={
        <RefreshControl
          refreshing={isLoading && fetch.reason === USER_REFRESH}
          onRefresh={() => load(USER_REFRESH)}
        />
      }
      ListFooterComponent={<Footer {...props} />}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const { primarySpacing, sectionSpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { padding: primarySpacing, paddingTop: ternarySpacing },
  note: { alignItems: "center", gap: primarySpacing, paddingVertical: sectionSpacing },
});
