import { type ReactNode, useCallback } from "react";
import { StyleSheet } from "react-native";
import { useFresh } from "src/api/fresh";
import { type ListViewTypes, Resource, useSelector } from "src/core";
import { List, type ListProps } from "src/generic";
import { Dimensions, selectFontSizeModifier } from "src/theme";
import { computeRowSize, type LayoutConfig } from "../cards/sizes";
import { isAdRow, type ListRow } from "../enhancers";

export type RowRenderer = (viewType: ListViewTypes, row: ListRow) => ReactNode;

export interface CardsListProps extends Omit<ListProps<ListRow>, "keyOf" | "renderRow" | "estimateSize"> {
  renderRow: RowRenderer;
  layoutConfig?: LayoutConfig;
}

/** An ad keeps its place as long as its slot and its card's size stay. */
const keyOf = (row: ListRow, index: number): string =>
  isAdRow(row) && row.externalID
    ? `${row.externalID}-${row.requestIndex ?? 0}-${row.viewType}`
    : `nonAd${index}`;

/** The list of every screen of ads, with what stands between them. */
export function CardsList({ renderRow, layoutConfig, contentContainerStyle, ...list }: CardsListProps) {
  // The cards have hearts.
  useFresh(Resource.FAVORITES);
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  const estimateSize = useCallback(
    ({ viewType }: ListRow) => computeRowSize(viewType, layoutConfig, fontSizeModifier),
    [layoutConfig, fontSizeModifier],
  );
  const render = useCallback(
    (row: ListRow) => (row.viewType === undefined ? null : renderRow(row.viewType, row)),
    [renderRow],
  );
  return (
    <List
      {...list}
      keyOf={keyOf}
      renderRow={render}
      estimateSize={estimateSize}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: Dimensions.elementSpacing } });
