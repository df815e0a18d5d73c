import { fetchAdSaga } from "src/ad/record";
import { createResource, loadResource, ResourceFetchReason } from "src/api";
import type { TestApp } from "src/app/testing";
import { type Command, testCommands } from "src/app/testing/testCommands";
import { Resource } from "src/core";
import { selectAddresses } from "src/delivery/addresses";
import { AddressesAction } from "src/delivery/addresses/actions";
import {
  selectActiveBuyerDeliveryOrderInfo,
  selectArchivedBuyerDeliveryOrderInfo,
} from "src/delivery/buying";
import { changeDeliveryOffer } from "src/delivery/orderActions";
import { DeliveryOrderActor, type Order, RequestDeliveryUtils } from "src/domain";
import { MainRoutes, navigate } from "src/navigation";
import { activateAd, consumePackage } from "src/packages/actions";
import { refreshActiveOrders } from "src/packages/orders";
import { expect } from "vitest";
import type { Ad } from "../../../sandbox/store/index.ts";

const seconds = () => Math.floor(Date.now() / 1000) + 1;

function formerOrder({ sandbox, person }: TestApp) {
  const { externalID } = person("buyer");
  const former = sandbox.store.deliveryOrders.find(
    ({ buyerExternalID, status }) => buyerExternalID === externalID && status === "accepted",
  );
  return former ?? expect.unreachable();
}

const SUCCESS_SCREENS: readonly string[] = [MainRoutes.PREVIEW_AD, MainRoutes.SELL_SUCCESS_APPLY_PACKAGES];

const applyPurchase = (
  state: Ad["state"],
  path: string,
  apply: typeof consumePackage | typeof activateAd,
): Command => ({
  as: "seller",
  path,
  async open(app) {
    const { ads, categories, purchases } = app.sandbox.store;
    const phones = categories.find(({ slug }) => slug === "mobile-phones")?.id;
    const { externalID: userExternalID } = app.person("seller");
    const ofPhones = ads.filter(({ categoryID }) => categoryID === phones);
    for (const { id, usageLimit } of purchases.all()) {
      purchases.update(id, { usageLimit: usageLimit + 4 });
    }
    return async (attempt) => {
      navigate(MainRoutes.TAB);
      const { externalID = "" } = ofPhones[attempt] ?? {};
      const none = { activeProducts: {}, agencyExternalID: null, agentExternalID: null };
      ads.update(externalID, { userExternalID, state, ...none });
      const request = loadResource(Resource.AD, ResourceFetchReason.BACKGROUND_REFRESH, { externalID });
      const ad = (await app.run(fetchAdSaga, request)) ?? expect.unreachable();
      const order = (await app.run(refreshActiveOrders, externalID))?.[0] as Order;
      return {
        press: () => app.dispatch(apply(ad, order)),
        held: () =>
          purchases.get(order.id)?.consumptions.filter(({ adExternalID }) => adExternalID === externalID)
            .length,
        shown: () => Number(SUCCESS_SCREENS.includes(app.navigation.current().name)),
        done: 1,
        changeElsewhere: () => purchases.update(order.id, { usages: order.usageLimit }),
        doneAfterwards: 0,
      };
    };
  },
});

testCommands({
  submitAddress: {
    as: "phoneOnly",
    path: "/addressBook",
    method: "POST",
    async open(app) {
      const { addresses, locations } = app.sandbox.store;
      const { externalID: userExternalID } = app.person("phoneOnly");
      const location = locations.find(({ slug }) => slug === "jbeil")?.externalID ?? "";
      return (attempt) => {
        const name = `Port ${attempt}`;
        const address = { name, address_line_one: "Quay 3", address_line_two: "", location, notes: "" };
        const isIt = (held: { name: unknown }) => held.name === name;
        return {
          press: () =>
            app.dispatch(createResource(Resource.ADDRESS_INFORMATION, { userExternalID, address })),
          held: () => addresses.filter(isIt).length,
          shown: () => app.select(selectAddresses)?.filter(isIt).length,
          done: 1,
          changeElsewhere: () => addresses.all().forEach(({ id }) => void addresses.remove(id)),
        };
      };
    },
  },
  changeAddress: {
    as: "buyer",
    path: "/addressBook",
    method: "PATCH",
    async open(app) {
      const { addresses } = app.sandbox.store;
      const { externalID: userExternalID } = app.person("buyer");
      const model = addresses.find((address) => address.userExternalID === userExternalID);
      return (attempt) => {
        const addressID = 90_000 + attempt;
        addresses.put({ ...(model ?? expect.unreachable()), id: addressID, isDefault: false });
        app.dispatch(
          loadResource(Resource.ADDRESS_INFORMATION, ResourceFetchReason.USER_REFRESH, {
            externalID: userExternalID,
          }),
        );
        const change = { userExternalID, addressID, isDefault: false, isDeleted: true };
        return {
          press: () => app.dispatch({ type: AddressesAction.DELETE_ADDRESS, ...change }),
          held: () => addresses.get(addressID) === undefined,
          shown: () => app.select(selectAddresses)?.every(({ id }) => id !== addressID),
          done: true,
          changeElsewhere: () => addresses.remove(addressID),
        };
      };
    },
  },
  requestDelivery: {
    as: "buyer",
    path: "/offers",
    method: "POST",
    async open(app) {
      const { ads, deliveryOrders } = app.sandbox.store;
      const { adExternalID, addressID, buyerName: name, phoneNumber: phone, deliveryType } = formerOrder(app);
      const ordered = deliveryOrders.all().map((order) => order.adExternalID);
      const model = ads.get(adExternalID) ?? expect.unreachable();
      const others = ads.filter(
        ({ externalID, state, userExternalID }) =>
          state === "active" && userExternalID === model.userExternalID && !ordered.includes(externalID),
      );
      return (attempt) => {
        const externalID = others[attempt]?.externalID ?? "";
        const { categoryID, extraFields, deliveryInformation, locationID } = model;
        ads.update(externalID, { categoryID, extraFields, deliveryInformation, locationID });
        const requestDetails = RequestDeliveryUtils.transformToDTO({
          adExternalID: externalID,
          addressID,
          name,
          phone,
          deliveryType,
        });
        const shownPrice = Number(extraFields.price);
        const request = { adExternalID: externalID, requestDetails, shownPrice };
        const isIt = (order: { adExternalID: string }) => order.adExternalID === externalID;
        return {
          press: () => app.dispatch(createResource(Resource.ACTIVE_BUYER_DELIVERY_ORDERS, request)),
          held: () => deliveryOrders.filter(isIt).length,
          shown: () => app.select(selectActiveBuyerDeliveryOrderInfo).filter(isIt).length,
          done: 1,
          changeElsewhere: () =>
            ads.update(externalID, {
              extraFields: { ...extraFields, price: shownPrice + 9 },
              updatedAt: seconds(),
            }),
          doneAfterwards: 0,
        };
      };
    },
  },
  offerActions: {
    as: "buyer",
    path: "/offers/",
    method: "PATCH",
    async open(app) {
      const { deliveryOrders } = app.sandbox.store;
      const model = formerOrder(app);
      return (attempt) => {
        const orderID = 90_000 + attempt;
        deliveryOrders.put({ ...model, id: orderID, status: "accepted" });
        const change = changeDeliveryOffer({
          orderID,
          actionStatus: "delivered",
          state: "active",
          actor: DeliveryOrderActor.BUYER,
        });
        return {
          press: () => app.dispatch(change),
          held: () => deliveryOrders.get(orderID)?.status,
          shown: () =>
            [
              ...app.select(selectActiveBuyerDeliveryOrderInfo),
              ...app.select(selectArchivedBuyerDeliveryOrderInfo),
            ].find(({ id }) => id === orderID)?.status,
          done: "delivered",
          changeElsewhere: () => deliveryOrders.update(orderID, { status: "canceled_by_seller" }),
          doneAfterwards: "canceled_by_seller",
        };
      };
    },
  },
  consumePackage: applyPurchase("active", "/product/", consumePackage),
  activateAd: applyPurchase("limited", "/activate/", activateAd),
});
