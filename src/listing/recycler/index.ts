export { RecyclerList, type RecyclerListProps, type RowRenderer } from "./RecyclerList";
export { RecyclerListHeader } from "./RecyclerListHeader";
export { computeCardStyle, computeDimensionFromType, getLayoutProvider } from "./sizes";
export { getStableIds } from "./stableIds";
