export { PlaudoAPI } from "./PlaudoAPI";
export type * from "./types";
