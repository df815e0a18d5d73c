/** One memoised selector for each key; the ones used longest ago make room for new ones. */
export function createKeyedSelectors<Key extends string | number, Selector>(
  create: (key: Key) => Selector,
  limit: number,
): (key: Key) => Selector {
  const selectors = new Map<Key, Selector>();
  return (key) => {
    const selector = selectors.get(key) ?? create(key);
    selectors.delete(key);
    selectors.set(key, selector);
    if (selectors.size > limit) {
      const [oldest] = selectors.keys();
      selectors.delete(oldest as Key);
    }
    return selector;
  };
}
