export { createSearchCluster } from "./cluster.ts";
export type { AdDocument, LocationDocument, PlaceEntry, QueryDocument, SearchDocument } from "./documents.ts";
export { SearchIndexes } from "./indexes.ts";
export type { ClusterOptions, DisturbanceRule, SearchCluster, SearchIndex } from "./types.ts";
