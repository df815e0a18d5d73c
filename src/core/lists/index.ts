export * from "./comparators";
export * from "./empty";
export * from "./functions";
export { type Position, polygon } from "./polygon";
export { entriesOf, ifReadable, readEach } from "./readEntries";
