export * from "./cart/selectors";
export * from "./offers/selectors";
export * from "./orders/selectors";
export * from "./wallet/selectors";
