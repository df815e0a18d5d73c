import { buffers, channel } from "redux-saga";
import { actionsOfResource, ResourceActionStatus } from "src/api";
import { Resource } from "src/core";
import type { Ad, Order } from "src/domain";
import type { TrackedEvent } from "src/tracking/types";
import type { CartItem } from "./types";

export const PackageOffersActions = actionsOfResource(Resource.PACKAGE_OFFERS);
export const AdPackageConsumptionActions = actionsOfResource(Resource.AD_PACKAGE_CONSUMPTION);
export const PaymentsActions = actionsOfResource(Resource.PAYMENTS);
export const WalletActions = actionsOfResource(Resource.WALLET_BALANCE);

export const BuyPackagesChannel = channel<{ ad?: Ad }>(buffers.expanding(1));

/** Opens the catalogue of the ad's category; without an ad it asks for a category first. */
export const navigateToBuyPackages = (ad?: Ad): void => BuyPackagesChannel.put({ ad });

export const ExchangeRateActions = Object.freeze({
  ...actionsOfResource(Resource.EXCHANGE_RATE),
  SET_CURRENT_CURRENCY: "EXCHANGERATES/SET_CURRENT_CURRENCY",
} as const);

export const setCurrentCurrency = (currency: string) => ({
  type: ExchangeRateActions.SET_CURRENT_CURRENCY,
  currency,
});

export const CartActions = Object.freeze({
  UPDATE_CART: "PACKAGES/UPDATE_CART",
  ADD_TO_CART: "PACKAGES/ADD_TO_CART",
  REMOVE_FROM_CART: "PACKAGES/REMOVE_FROM_CART",
  RESET_CART: "PACKAGES/RESET_CART",
  PAY: "PACKAGES/PAY",
  BUY_SINGLE: "PACKAGES/BUY_SINGLE",
  ORDER_CREATION_DONE: "PACKAGES/ORDER_CREATION_DONE",
  SET_ORDER_CREATION_STATUS: "PACKAGES/SET_ORDER_CREATION_STATUS",
} as const);

export const updateCart = (productPackageOrder: CartItem, event?: TrackedEvent) => ({
  type: CartActions.UPDATE_CART,
  productPackageOrder,
  event,
});
export const addToCart = (productPackageOrder: CartItem) => ({
  type: CartActions.ADD_TO_CART,
  productPackageOrder,
});
export const removeFromCart = (packageOfferID: string) => ({
  type: CartActions.REMOVE_FROM_CART,
  packageOfferID,
});
export const resetCart = () => ({ type: CartActions.RESET_CART });
export const confirmPayment = (ad?: Ad) => ({ type: CartActions.PAY, ad });
export const buySinglePackage = (productPackageOrder: CartItem) => ({
  type: CartActions.BUY_SINGLE,
  productPackageOrder,
});
export const orderCreationDone = (orderExternalID: string | null) => ({
  type: CartActions.ORDER_CREATION_DONE,
  orderExternalID,
});
const setOrderCreationStatus = (orderCreationStatus: ResourceActionStatus) => ({
  type: CartActions.SET_ORDER_CREATION_STATUS,
  orderCreationStatus,
});
export const startOrderCreation = () => setOrderCreationStatus(ResourceActionStatus.LOADING);
export const setOrderCreationError = () => setOrderCreationStatus(ResourceActionStatus.FAILED);

export type CartAction = ReturnType<
  | typeof addToCart
  | typeof removeFromCart
  | typeof resetCart
  | typeof orderCreationDone
  | typeof setOrderCreationStatus
>;

export const OrdersActions = Object.freeze({
  ...actionsOfResource(Resource.ORDERS),
  CONSUME_PACKAGE: "ORDERS/CONSUME_PACKAGE/INIT",
  ACTIVATE_AD: "ORDERS/ACTIVATE_AD/INIT",
  CONSUME_START: "ORDERS/CONSUME/START",
  CONSUME_SUCCESS: "ORDERS/CONSUME/SUCCESS",
  HANDLE_PAYMENT_SUCCESS: "ORDERS/HANDLE_PAYMENT_SUCCESS",
  HANDLE_BUY_OR_APPLY_PACKAGES: "ORDERS/HANDLE_BUY_OR_APPLY_PACKAGES",
} as const);

/** Upgrades a live ad with a bought package. */
export const consumePackage = (ad: Ad, order?: Order) => ({ type: OrdersActions.CONSUME_PACKAGE, ad, order });
/** Posts an ad that the free-ad limit holds back: with the purchase, else for free or as its seller can pay. */
export const activateAd = (ad: Ad, order?: Order) => ({ type: OrdersActions.ACTIVATE_AD, ad, order });
export const consumeStart = () => ({ type: OrdersActions.CONSUME_START });
/** Names the purchase only when the stored list does not count the use yet. */
export const consumeSuccess = (productPurchaseID?: string) => ({
  type: OrdersActions.CONSUME_SUCCESS,
  productPurchaseID,
});
export const handlePaymentSuccessAction = (
  paymentStatus: string | null,
  ad: Ad | undefined,
  orderExternalID: string,
) => ({
  type: OrdersActions.HANDLE_PAYMENT_SUCCESS,
  ad,
  paymentStatus,
  orderExternalID,
});
/** Offers the user's purchases that fit the ad, or else packages to buy. */
export const handleBuyOrApplyPackageForAd = (ad: Ad, replaceScreen = false) => ({
  type: OrdersActions.HANDLE_BUY_OR_APPLY_PACKAGES,
  ad,
  replaceScreen,
});
