export * from "./errorHandlers";
export { SagaAction } from "./sagaAction";
export type * from "./types";
export * from "./workers";
