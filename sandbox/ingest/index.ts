export { type IngestedRecord, IngestedRecords, type IngestKind } from "./records.ts";
export { ingestRoutes } from "./routes.ts";
