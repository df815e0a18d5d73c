export { type Clock, clock, hasPassed, learnTime, now, syncTime } from "./clock";
export { Currency, CurrencyUtils } from "./currency";
export * from "./records";
