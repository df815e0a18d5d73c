/** The list itself, or an empty one where a document holds none. */
export const asList = <Entry>(value: Entry[] | null | undefined): Entry[] =>
  Array.isArray(value) ? value : [];

interface Ordered {
  order?: number | null;
}

const orderOf = ({ order }: Ordered): number => order ?? Number.MAX_SAFE_INTEGER;

/** Ascending; entries without an order come last. */
export const byOrder = (one: Ordered, other: Ordered): number => orderOf(one) - orderOf(other);
