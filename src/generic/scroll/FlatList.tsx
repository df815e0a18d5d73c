import type { Ref } from "react";
import { type FlatListProps, FlatList as PlainList } from "react-native";
import { Boundary } from "src/core";

export type { FlatListProps };

/** For few rows, and for cards side by side. One that can't be drawn leaves the others alone. */
export function FlatList<Item>({
  renderItem,
  ...list
}: FlatListProps<Item> & { ref?: Ref<PlainList<Item>> }) {
  return (
    <PlainList
      {...list}
      renderItem={(cell) => <Boundary subject={cell.item}>{() => renderItem?.(cell)}</Boundary>}
    />
  );
}
