import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { ErrorMessageWithRetry } from "src/generic";
import { FlatList, type FlatListProps } from "src/generic/scroll";
import { useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions } from "src/theme";

interface OrderCardsListProps<Row>
  extends Pick<FlatListProps<Row>, "data" | "renderItem" | "ListEmptyComponent" | "testID"> {
  /** The last load failed: the rows, if there are any, may be out of date. */
  hasFailed?: boolean;
  isRefreshing?: boolean;
  /** Without it the list cannot be pulled down. */
  onRefresh?: () => void;
  /** After a failure; a refresh unless it is given. */
  onRetry?: () => void;
}

const keyOf = (row: { id: number } | null, position: number) => (row ? String(row.id) : `slot-${position}`);

/** The list behind every screen of delivery orders. */
export function OrderCardsList<Row extends { id: number } | null>({
  ListEmptyComponent,
  hasFailed,
  isRefreshing = false,
  onRefresh,
  onRetry = onRefresh,
  ...list
}: OrderCardsListProps<Row>) {
  const theme = useTheme();
  const failure =
    hasFailed && onRetry ? <ErrorMessageWithRetry subtitle={_("orders")} onRetryPress={onRetry} /> : null;
  return (
    <FlatList
      {...list}
      ListHeaderComponent={list.data?.length ? failure : null}
      ListEmptyComponent={failure ?? ListEmptyComponent}
      keyExtractor={keyOf}
      initialNumToRender={4}
      maxToRenderPerBatch={3}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: theme["background-basic-color-1"] }}
      contentContainerStyle={styles.content}
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={onRefresh}
            tintColor={theme["color-primary-default"]}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
});
