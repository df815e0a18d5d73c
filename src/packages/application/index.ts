export { ordersSaga } from "./sagas";
export { takesUpgrades } from "./takesUpgrades";
