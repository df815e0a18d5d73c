import { ChatNavigationAction, ProductPurchaseStatus, UserOrdersSection } from "src/core";
import { DeliveryOrderState } from "src/domain";
import { Page } from "../constants";
import { anyOf, group } from "../grammar";
import type { PageRouteTable } from "../types";
import { LOCATION_SLUG, optionalSlashAndParams } from "./fragments";

const { BUYING, ORDERS, SELLING } = UserOrdersSection;
const { ACTIVE, EXPIRED, SCHEDULED } = ProductPurchaseStatus;

const externalID = group("externalID", "([0-9]+)");
const profileID = group("externalID", "/([a-zA-Z0-9-]*)");
const orders = group("section", anyOf([ORDERS]));
const deliveryOrderStatus = group("deliveryOrderStatus", anyOf(Object.values(DeliveryOrderState)));

/** Paths that every edition's site has, in the order in which they are tried. */
export const CommonPageRoutes: PageRouteTable = Object.freeze({
  [Page.INDEX]: [[`^${optionalSlashAndParams}`], [`^/home${optionalSlashAndParams}`]],
  [Page.SELL]: [["^/post"]],
  [Page.BUSINESS_PACKAGES]: [["^/payments/businesspackages"]],
  [Page.SELECT_SINGLE_PACKAGE]: [["^/payments/choosePackage/single/", externalID]],
  [Page.SELECT_MULTIPLE_PACKAGES]: [[`^/payments/choosePackageMulti/ALL${optionalSlashAndParams}`]],
  [Page.BUY_LIMIT_PACKAGES]: [["^/payments/choosePackage/single/limits/", externalID]],
  [Page.MY_ADS]: [["^/myads"]],
  [Page.MY_FAVORITES]: [["^/myfavorites"]],
  [Page.SAVED_SEARCHES]: [["^/savedsearches"]],
  [Page.EDIT_PROFILE]: [["/editProfile/info"]],
  [Page.MY_ACCOUNT]: [["^/myaccount"]],
  [Page.USER_VERIFICATION]: [["^/userverification"]],
  [Page.SELLER_PROFILE]: [
    ["^/profile", profileID, "/", group("locationSlug", LOCATION_SLUG), optionalSlashAndParams],
    ["^/profile", profileID],
  ],
  [Page.CHAT]: [[`^/chat${optionalSlashAndParams}`]],
  [Page.CHAT_ROOM]: [
    [
      "^/chat/",
      group("navAction", anyOf(Object.values(ChatNavigationAction))),
      "/",
      group("contactXID", "([A-Za-z0-9-]+)"),
      "/",
      group("adXID", "([A-z0-9-]+)"),
    ],
  ],
  [Page.MY_ORDERS]: [
    ["^/myorders/", group("section", anyOf(Object.values(UserOrdersSection))), optionalSlashAndParams],
    ["^/myorders/", orders, "/", group("ordersStatus", anyOf([EXPIRED, SCHEDULED])), optionalSlashAndParams],
    [
      "^/myorders/",
      orders,
      "/",
      group("ordersStatus", anyOf([ACTIVE, EXPIRED, SCHEDULED])),
      "/",
      group("ordersStatusSubSection", "(consumption)"),
      "/",
      group("productPurchaseID", "([0-9]+)"),
      optionalSlashAndParams,
    ],
    [
      "^/myorders/",
      group("section", anyOf([BUYING, SELLING])),
      "/",
      deliveryOrderStatus,
      optionalSlashAndParams,
    ],
    ["^/", group("section", anyOf([BUYING])), "/", deliveryOrderStatus, optionalSlashAndParams],
    [`^/myorders${optionalSlashAndParams}`],
  ],
  [Page.EDIT_AD]: [["^/edit/", externalID]],
  [Page.SAVED_SEARCH]: [["^/saved_search"]],
  [Page.FREE_AD_UNDERTAKING_PAYMENT]: [["^/payment-selection/free-ad-undertaking/", externalID]],
  [Page.WALLET_TOP_UP]: [["^/wallet/top-up"]],
  [Page.WALLET]: [["^/wallet"]],
  [Page.USER_SETTINGS_NOTIFICATIONS]: [["^/settings/notifications"]],
  [Page.USER_SETTINGS_PRIVACY]: [["^/settings/privacy"]],
  [Page.PRO_TOOL_AGENTS]: [["^/agencyPortal/agents"]],
});
