export { AddAddressNavigation } from "./AddAddressNavigation";
export * from "./titledHeaders";
export * from "./walletHeaders";
