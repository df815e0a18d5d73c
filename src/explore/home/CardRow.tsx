import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { HorizontalFlatList } from "src/generic";
import { Dimensions } from "src/theme";

interface CardRowProps<Item> {
  items: readonly Item[];
  cardWidth: number;
  /** Goes back to the first card when the number of cards changes. */
  shouldScrollToStart?: boolean;
  keyOf: (item: Item, index: number) => string;
  renderCard: (item: Item) => ReactElement;
}

const GAP = Dimensions.primarySpacing;

/** Cards of one width side by side. */
export function CardRow<Item>({
  items,
  cardWidth,
  keyOf,
  renderCard,
  shouldScrollToStart,
}: CardRowProps<Item>) {
  return (
    <HorizontalFlatList
      data={items}
      gap={GAP}
      shouldScrollToStart={shouldScrollToStart}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderCard(item)}
      cellWidth={cardWidth}
      initialNumToRender={2}
      contentContainerStyle={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingStart: GAP } });
