/* Sagas and reducers use the lighter doors beneath this one, such as "src/packages/orders". */
export * from "./actions";
export * from "./cart";
export { BusinessPackagesBanner, DiscountBanner } from "./components/banners/bundleBanners";
export { FeatureAd } from "./components/banners/FeatureAd";
export { ContactSalesSection } from "./components/ContactSalesSection";
export { CurrencySelection } from "./components/CurrencySelection";
export { ApplyPackageChoiceField, BuyPackageChoiceField } from "./components/choice/choiceFields";
export {
  useChooseAndApplyPackages,
  useChooseAndBuyLimitPackages,
  useChooseAndBuyPackages,
} from "./components/choice/hooks";
export { ApplyPackagesList, BuyPackagesList } from "./components/choice/packageLists";
export { ApplyPackagesPlaceholders, BuyPackagesPlaceholders } from "./components/choice/placeholders";
export { WalletBanner } from "./components/wallet/WalletBanner";
export * from "./constants";
export * from "./currency";
export * from "./offers";
export * from "./orders";
export type * from "./types";
export * from "./wallet";
