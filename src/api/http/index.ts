export { withTimeoutSignal } from "src/platform/http";
export { filterTolvikAuthSchemes, parseTolvikAuthSchemes } from "./challengeDemand";
export { type CallOptions, HttpAPI } from "./HttpAPI";
export { buildParameters, type QueryParameters } from "./query";
export { ResourceAPI, type ResourceAPIOptions } from "./ResourceAPI";
export type { RequestResult } from "./request";
export { expectShape, isIdentified, isListOfRecords, isRecord, readList, wrongShape } from "./shapes";
export { FetchError, fetchDataWithTimeout } from "./transport";
