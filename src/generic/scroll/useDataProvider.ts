import { useMemo } from "react";

/** The rows of a list. A new array of rows gives a new provider. */
export interface DataProvider<Item> {
  getAllData(): readonly Item[];
  getSize(): number;
  getDataForIndex(index: number): Item | undefined;
}

export const useDataProvider = <Item>(items: readonly Item[]): DataProvider<Item> =>
  useMemo(
    () => ({
      getAllData: () => items,
      getSize: () => items.length,
      getDataForIndex: (index) => items[index],
    }),
    [items],
  );
