import { FlatList, type FlatListProps, StyleSheet } from "react-native";
import { useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions } from "src/theme";

interface OrderCardsListProps<Row>
  extends Pick<FlatListProps<Row>, "data" | "renderItem" | "ListEmptyComponent" | "testID"> {
  isRefreshing?: boolean;
  /** Without it the list cannot be pulled down. */
  onRefresh?: () => void;
}

const keyOf = (row: { id: number } | null, position: number) => (row ? String(row.id) : `slot-${position}`);

/** The list behind every screen of delivery orders. */
export function OrderCardsList<Row extends { id: number } | null>({
  isRefreshing = false,
  onRefresh,
  ...list
}: OrderCardsListProps<Row>) {
  const theme = useTheme();
  return (
    <FlatList
      {...list}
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
