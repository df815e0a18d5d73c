export { setChatSafetyTips, setOffersNotifications, setShowPhoneNumberInAds } from "./actions";
export * from "./constants";
export * from "./hooks";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
