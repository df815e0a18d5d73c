export { createSearchCluster } from "./cluster.ts";
export { SearchIndexes } from "./indexes.ts";
export { seedCluster } from "./seed.ts";
export type { SearchCluster } from "./types.ts";
