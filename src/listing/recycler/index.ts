export { RecyclerList, type RecyclerListProps, type RowRenderer } from "./RecyclerList";
export { RecyclerListHeader } from "./RecyclerListHeader";
export {
  CONTENT_WIDTH,
  computeCardStyle,
  computeDimensionFromType,
  getLayoutProvider,
  type LayoutConfig,
} from "./sizes";
export { getStableIds } from "./stableIds";
