export { List, type ListProps } from "./List";
export type { RowSize } from "./placeRows";
