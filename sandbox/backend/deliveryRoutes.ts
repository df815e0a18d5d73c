/*
 * Handles delivery orders from both sides: buyers place and list them, sellers see them by ad, and
 * either may move an order on. Stored orders hold only the IDs of the address and the ad, which
 * are looked up whenever an order is shown. Whether an order counts as active or archived is not
 * stored but worked out by stateOf, and mayStep decides every change of status. Lists, the check
 * for repeated orders and the updates all rest on those two.
 */
import { Hono } from "hono";
import type { DeliveryOrderDocument, SellingDeliveryListingDocument } from "src/domain";
import { DELIVERY_LIMITS } from "../store/deliveryLimits.ts";
import type { Ad, DeliveryOrder } from "../store/index.ts";
import { addressDocument } from "./addressRoutes.ts";
import { readBody, requireText, textIn } from "./body.ts";
import { mayStep, stateOf } from "./deliverySteps.ts";
import type { Desk } from "./desk.ts";
import { coverPhotoOf } from "./documents/ads.ts";
import { type Language, languageOf, textTwins } from "./language.ts";
import { existing, Refusal } from "./refusal.ts";
import { mayEdit, requireOwnAd, requireOwner, requireUser } from "./session.ts";

/** Buying with delivery. */
export function deliveryRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  // A price that is not a number is shown as null, so the app never gets a text in its place.
  const deliveredAd = (ad: Ad) => ({
    externalID: ad.externalID,
    ...textTwins("title", ad.title),
    coverPhoto: coverPhotoOf(desk, ad),
    extraFields: { price: typeof ad.extraFields.price === "number" ? ad.extraFields.price : null },
  });

  // Takes the language first and returns a function of the order alone, which can be handed
  // straight to map. Cancellable tells whether the seller may cancel now, even when the buyer is
  // the one reading.
  const orderDocument =
    (language: Language) =>
    (order: DeliveryOrder): DeliveryOrderDocument => ({
      id: order.id,
      status: order.status,
      deliveryType: order.deliveryType,
      cancellable: mayStep(order, "seller", "canceled_by_seller"),
      createdAt: order.createdAt,
      updatedAt: order.updatedAt,
      buyer: { name: order.buyerName, phoneNumber: order.phoneNumber },
      deliveryAddress: addressDocument(
        desk,
        existing(store.addresses.get(order.addressID), "The address"),
        language,
      ),
      ad: deliveredAd(existing(store.ads.get(order.adExternalID), "The ad")),
    });

  // Orders made at the same moment are told apart by ID, the higher one first, which keeps the
  // list in a fixed order.
  const newestFirst = (first: DeliveryOrder, second: DeliveryOrder) =>
    second.createdAt - first.createdAt || second.id - first.id;

  app.get("/api/delivery/config", (context) => context.json(DELIVERY_LIMITS));

  app.get("/api/delivery/user/:user/offers", (context) => {
    const user = requireOwner(desk, context);
    // Without a status in the query the buyer sees active orders, not all of them.
    const state = context.req.query("status") ?? "active";
    const ad = context.req.query("adExternalId");
    const orders = store.deliveryOrders.filter(
      (order) =>
        order.buyerExternalID === user.externalID &&
        stateOf(order) === state &&
        (!ad || order.adExternalID === ad),
    );
    return context.json(orders.sort(newestFirst).map(orderDocument(languageOf(context))));
  });

  app.get("/api/delivery/user/:user/listings", (context) => {
    const user = requireOwner(desk, context);
    const state = context.req.query("status") ?? "active";
    // Gives one row for each of the seller's ads that has orders in the asked state. Ads without
    // any are dropped before the maximum is taken, as the maximum of nothing would be -Infinity.
    const rows = store.ads
      .filter(({ userExternalID }) => userExternalID === user.externalID)
      .flatMap((ad): SellingDeliveryListingDocument[] => {
        const orders = store.deliveryOrders.filter(
          (order) => order.adExternalID === ad.externalID && stateOf(order) === state,
        );
        return orders.length === 0
          ? []
          : [
              {
                id: ad.id,
                ...deliveredAd(ad),
                createdAt: Math.max(...orders.map(({ createdAt }) => createdAt)),
                deliveryOffersCount: orders.length,
                deliveryType: ad.deliveryInformation?.deliveryType ?? "SERVICE_DELIVERY",
              },
            ];
      });
    // The time compared is that of the ad's newest matching order, not of the ad, so an old ad
    // with a fresh order comes first.
    return context.json(rows.sort((first, second) => second.createdAt - first.createdAt));
  });

  app.get("/api/delivery/listing/:ad/offers", (context) => {
    const { ad } = requireOwnAd(desk, context);
    // Unlike the two lists above, this one has no default: without a status it shows active and
    // archived orders together.
    const state = context.req.query("status");
    const orders = store.deliveryOrders.filter(
      (order) => order.adExternalID === ad.externalID && (!state || stateOf(order) === state),
    );
    return context.json(orders.sort(newestFirst).map(orderDocument(languageOf(context))));
  });

  app.post("/api/delivery/listing/:ad/offers", async (context) => {
    const buyer = requireUser(desk, context);
    const ad = existing(store.ads.get(context.req.param("ad")), "The ad");
    // Uses the right to edit and not plain ownership, so whoever may edit the ad on the seller's
    // behalf cannot order it either.
    if (mayEdit(desk, buyer, ad)) {
      throw new Refusal(403, "You cannot order your own ad");
    }
    if (ad.state !== "active" || ad.deliveryInformation === null) {
      throw new Refusal(400, "This ad cannot be ordered with delivery");
    }
    const body = await readBody(context);
    const address = store.addresses.get(textIn(body, "delivery_address"));
    // An unknown address and one of another user get the same answer, so the reply does not reveal
    // which IDs exist.
    if (address?.userExternalID !== buyer.externalID) {
      throw new Refusal(400, { delivery_address: ["This address is not in your address book"] });
    }
    // Asks the address document for its roles, the same ones the app is shown, so both follow one
    // rule.
    if (!addressDocument(desk, address, languageOf(context)).roles.includes("allows_delivery")) {
      throw new Refusal(400, { delivery_address: ["Nothing is delivered to this address"] });
    }
    // Only an active order stands in the way. After one that was rejected or canceled, the buyer
    // may order the same ad again. No step from here to the storing waits, so two requests sent
    // together cannot both find nothing.
    const isOrdered = store.deliveryOrders.find(
      (order) =>
        order.buyerExternalID === buyer.externalID &&
        order.adExternalID === ad.externalID &&
        stateOf(order) === "active",
    );
    if (isOrdered) {
      throw new Refusal(409, "You have ordered this already");
    }
    const now = desk.now();
    // The required texts are read while the order is being built, so a missing name or phone
    // number refuses the request before anything is stored. The delivery type comes from the ad,
    // whatever the body says.
    const order = store.deliveryOrders.put({
      id: store.nextID(),
      adExternalID: ad.externalID,
      buyerExternalID: buyer.externalID,
      status: "new",
      deliveryType: ad.deliveryInformation.deliveryType,
      addressID: address.id,
      buyerName: requireText(body, "name"),
      phoneNumber: requireText(body, "phone_number"),
      alternativePhone: textIn(body, "alternative_phone") || null,
      notes: textIn(body, "notes"),
      createdAt: now,
      updatedAt: now,
    });
    return context.json(orderDocument(languageOf(context))(order));
  });

  app.patch("/api/delivery/user/:user/offers/:order", async (context) => {
    const user = requireOwner(desk, context);
    const order = existing(store.deliveryOrders.get(context.req.param("order")), "The order");
    const ad = existing(store.ads.get(order.adExternalID), "The ad");
    // The side is worked out from the order and not taken from the request. Someone who is neither
    // the buyer nor able to edit the ad is refused before the body is read.
    const isBuyer = order.buyerExternalID === user.externalID;
    if (!isBuyer && !mayEdit(desk, user, ad)) {
      throw new Refusal(403, "This order belongs to others");
    }
    const status = requireText(await readBody(context), "status");
    // Besides refusing, this narrows the text to a known status, which the update needs. A seller
    // may turn "new" into "accepted"; a buyer who tries the same gets 409.
    if (!mayStep(order, isBuyer ? "buyer" : "seller", status)) {
      throw new Refusal(409, { status: [`An order that is ${order.status} cannot become ${status}`] });
    }
    store.deliveryOrders.update(order.id, { status, updatedAt: desk.now() });
    return context.body(null, 204);
  });

  return app;
}
