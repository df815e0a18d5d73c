export { fetchAdProductCreditCosts } from "./sagas";
export { selectAdProductCreditCosts } from "./selectors";
