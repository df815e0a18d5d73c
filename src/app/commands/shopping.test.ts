import { fetchAdSaga } from "src/ad/record";
import { createResource, loadResource, ResourceFetchReason } from "src/api";
import { eventually, type TestApp } from "src/app/testing";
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
      let usesElsewhere = 0;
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
          (purchases.get(order.id)?.consumptions ?? []).filter((use) => use.adExternalID === externalID)
            .length - usesElsewhere,
        shown: () => Number(SUCCESS_SCREENS.includes(app.navigation.current().name)),
        done: 1,
        changeElsewhere: () => purchases.update(order.id, { usages: order.usageLimit }),
        doneAfterwards: 0,
        changeBeside: () => {
          usesElsewhere = 1;
          const { consumptions = [], usages = 0 } = purchases.get(order.id) ?? {};
          const use = { ...consumptions[0], adExternalID: externalID, appliedAt: seconds() - 1 };
          purchases.update(order.id, { consumptions: [...consumptions, use as never], usages: usages + 1 });
        },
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
        const address = {
          name: `${name} `,
          address_line_one: "Quay 3",
          address_line_two: "",
          location,
          notes: "",
        };
        const isIt = (held: { name: unknown; notes: unknown }) => held.name === name && held.notes === "";
        return {
          press: () =>
            app.dispatch(createResource(Resource.ADDRESS_INFORMATION, { userExternalID, address })),
          held: () => addresses.filter(isIt).length,
          shown: () => app.select(selectAddresses)?.filter(isIt).length,
          done: 1,
          changeElsewhere: () => addresses.all().forEach(({ id }) => void addresses.remove(id)),
          changeBeside: () => {
            const [like] = addresses.filter((held) => held.userExternalID === userExternalID);
            addresses.put({ ...(like ?? expect.unreachable()), id: 90_000, name, notes: "Ring twice" });
          },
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
          changeBeside: () => addresses.update(addressID, { notes: "Ring twice" }),
        };
      };
    },
  },
  "changeAddress (another city)": {
    as: "buyer",
    path: "/addressBook",
    method: "PATCH",
    async open(app) {
      const { addresses, locations } = app.sandbox.store;
      const { externalID: userExternalID } = app.person("buyer");
      const model = addresses.find((address) => address.userExternalID === userExternalID);
      const placeIn = (slug: string) => locations.find((place) => place.slug === slug)?.externalID ?? "";
      return async (attempt) => {
        const addressID = 91_000 + attempt;
        const [before, after] = [placeIn("jbeil"), placeIn("achrafieh")];
        const texts = { name: "Port", addressLineOne: "Quay 3", addressLineTwo: "", notes: "" };
        const own = { id: addressID, isDefault: false, locationExternalID: before };
        addresses.put({ ...(model ?? expect.unreachable()), ...texts, ...own });
        const { USER_REFRESH } = ResourceFetchReason;
        app.dispatch(
          loadResource(Resource.ADDRESS_INFORMATION, USER_REFRESH, { externalID: userExternalID }),
        );
        const find = () => app.select(selectAddresses)?.find(({ id }) => id === addressID);
        await eventually(() => expect(find()).toBeDefined());
        const change = {
          ...{ userExternalID, addressID, isDefault: false, isDeleted: false },
          address: {
            name: "Port",
            address_line_one: "Quay 3",
            address_line_two: "",
            location: after,
            notes: "",
          },
        };
        return {
          press: () => app.dispatch({ type: AddressesAction.EDIT_ADDRESS, ...change }),
          held: () => addresses.get(addressID)?.locationExternalID,
          shown: () => find()?.locationPath?.at(-1)?.externalID,
          done: after,
          changeElsewhere: () => addresses.update(addressID, { locationExternalID: placeIn("tyre") }),
          changeBeside: () => addresses.update(addressID, { isDefault: false }),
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
        ({ externalID, state, agencyExternalID }) =>
          state === "active" && agencyExternalID === null && !ordered.includes(externalID),
      );
      return (attempt) => {
        const externalID = others[attempt]?.externalID ?? "";
        const { userExternalID, categoryID, extraFields, deliveryInformation, locationID } = model;
        ads.update(externalID, { userExternalID, categoryID, extraFields, deliveryInformation, locationID });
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
          changeBeside: () => ads.update(externalID, { slug: "else", updatedAt: seconds() }),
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
          changeBeside: () => deliveryOrders.update(orderID, { notes: "Ring twice", updatedAt: seconds() }),
          doneAfterwards: "canceled_by_seller",
        };
      };
    },
  },
  consumePackage: applyPurchase("active", "/product/", consumePackage),
  activateAd: applyPurchase("limited", "/activate/", activateAd),
});
