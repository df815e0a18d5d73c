export { createSearchCluster } from "./cluster.ts";
export type {
  AdDocument,
  IndexedDocument,
  LocationDocument,
  QueryDocument,
  SearchDocument,
} from "./documents.ts";
export { toIndexedDocument } from "./documents.ts";
export { INDEX_NAMES, readDefinition, SearchIndexes } from "./indexes.ts";
export { type ClusterAddress, seedCluster } from "./seed.ts";
export type { ClusterOptions, DisturbanceRule, SearchCluster, SearchIndex } from "./types.ts";
