export { type Clock, clock, syncTime } from "./clock";
export { Currency, CurrencyUtils } from "./currency";
export * from "./records";
