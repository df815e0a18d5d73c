/** A copy of the list in a random order. */
export const shuffle = <Item>(items: readonly Item[]): Item[] =>
  items
    .map((item) => ({ item, lot: Math.random() }))
    .sort((first, second) => first.lot - second.lot)
    .map(({ item }) => item);
