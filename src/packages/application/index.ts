export { reloadAgencyAds } from "./reloadAgencyAds";
export { ordersSaga } from "./sagas";
export { takesUpgrades } from "./takesUpgrades";
