import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceActionStatus, ResourceFetchReason, type ResourceFetchState } from "src/api";
import { _, addTestID } from "src/core";
import { GraphicWithTitleAndMessage, NoResults } from "src/generic";
import { Button, Spinner } from "src/kit";
import { Dimensions, Icons } from "src/theme";

/** Says that something did not come, and asks for it again. */
export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.note}>
    <NoResults noResultText={_("Something is wrong but we're on it.")} />
    <Button {...addTestID("retryButton")} size="medium" onPress={() => onRetry()}>
      {_("Retry")}
    </Button>
  </View>
);

interface ListFooterProps {
  /** How the last request for the rows went. */
  fetch: Pick<ResourceFetchState, "status" | "reason">;
  isEmpty: boolean;
  /** Further rows follow, which can't be loaded during a refresh. */
  hasMore?: boolean;
  emptyText: string;
  Placeholder: ComponentType;
  placeholders?: number;
  onRetry: () => void;
}

/** Says under a list that its rows are on their way, did not come, or are none. */
export function ListFooter({
  fetch: { status, reason },
  isEmpty,
  hasMore = false,
  emptyText,
  Placeholder,
  placeholders = 3,
  onRetry,
}: ListFooterProps) {
  const holdsMoreBack = hasMore && status === ResourceActionStatus.LOADING;
  // A refresh leaves the rows as they are, also when it fails.
  if (!isEmpty && reason !== ResourceFetchReason.LOAD_NEXT_PAGE && !holdsMoreBack) {
    return null;
  }
  if (status === ResourceActionStatus.SUCCESS) {
    return isEmpty && <GraphicWithTitleAndMessage image={Icons.EMPTY_STATE_SEARCH} title={emptyText} />;
  }
  if (status === ResourceActionStatus.FAILED) {
    return <LoadFailure onRetry={onRetry} />;
  }
  return isEmpty ? (
    <View aria-busy>
      {[...Array(placeholders).keys()].map((position) => (
        <Placeholder key={position} />
      ))}
    </View>
  ) : (
    <View style={styles.note}>
      <Spinner size="medium" status="info" />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: "center", gap: Dimensions.primarySpacing, paddingVertical: Dimensions.sectionSpacing },
});
