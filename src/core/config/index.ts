export { type Clock, clock, syncTime } from "./clock";
export { Currency, CurrencyUtils } from "./currency";
export { overlaySettings, type RemoteSettings, type SettingsSection } from "./overlay";
export * from "./records";
