export { type Clock, clock, learnTime, now, syncTime } from "./clock";
export { Currency, CurrencyUtils } from "./currency";
export * from "./records";
