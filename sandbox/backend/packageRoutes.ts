/*
 * Serves the packages on offer, the purchases made from them, their use on ads, and the user's
 * payments and wallet. Each handler first settles who is asking or what is asked for, then leaves
 * the rules to the offer, payment and promotion modules and turns the result into a document. An
 * order placed here is only noted; paying for it is a separate step. Using a purchase ends in
 * consume, whether the user named the purchase or postWithoutChoice picked it.
 */
import type { Context } from "hono";
import { Hono } from "hono";
import type { Order as OrderDocument, Payment, WalletBalance } from "src/domain";
import type { Ad, Purchase, User } from "../store/index.ts";
import { readBody, textIn, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { coverPhotoOf, virtualStateOf } from "./documents/ads.ts";
import { type Language, languageOf } from "./language.ts";
import {
  catalogueOffers,
  fitsAd,
  needsPosting,
  offerDocument,
  offersForAd,
  readOffer,
  statusOf,
} from "./offers.ts";
import { pageOf } from "./paging.ts";
import { placeOrder, pricedLines, totalOf } from "./payments.ts";
import { consume, refuseRejectedAd, republish } from "./promotion.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwnAd, requireOwner, requireUser } from "./session.ts";
import { takeFreeAd } from "./upsert/limits.ts";
import { balanceOf, creditsOf } from "./wallet.ts";

const PAYMENTS_PAGE = 20;
const COMMISSION_TERM = "free-ad-commission";
const POUNDS_FOR_A_DOLLAR = 90_000;

/**
 * Empty parts are dropped, so "a,,b" gives a and b.
 */
const listIn = (context: Context, name: string) => (context.req.query(name) ?? "").split(",").filter(Boolean);

export function purchaseDocument(desk: Desk, purchase: Purchase, language: Language): OrderDocument {
  const offered = existing(readOffer(desk, purchase.offerID), "The package");
  const { categories, locations } = desk.catalogue;
  return {
    id: purchase.id,
    orderID: purchase.orderExternalID,
    status: statusOf(purchase),
    startDate: purchase.startDate,
    expiresAt: purchase.expiresAt,
    usageLimit: purchase.usageLimit,
    usages: purchase.usages,
    productPackageOffer: {
      ...offerDocument(desk, offered, language),
      categoryLabel: categories.find(offered.categoryID)?.name[language],
      locationLabel: locations.find(offered.locationID)?.name[language],
    },
  };
}

/** The user's own purchases, or for an agent those that the agency shared out, newest first; with an ad, those meant for it. */
function purchasesOf(desk: Desk, user: User, status: string, ad: Ad | null): Purchase[] {
  // Not every user is an agent. Without one, the comparison below is with undefined, which matches
  // no shared purchase.
  const agent = desk.store.agents.find(({ userExternalID }) => userExternalID === user.externalID);
  // A purchase that was shared out is listed for the agent who got it and no longer for the agency
  // that paid.
  const isOwn = (purchase: Purchase) =>
    purchase.agentExternalID === null
      ? purchase.userExternalID === user.externalID
      : purchase.agentExternalID === agent?.externalID;
  const fits = ({ offerID }: Purchase) => {
    const offered = readOffer(desk, offerID);
    // Without an ad every purchase fits. With one, a purchase whose offer cannot be read is left
    // out.
    return ad === null || (offered !== null && fitsAd(desk, ad, offered));
  };
  return desk.store.purchases
    .filter((purchase) => isOwn(purchase) && statusOf(purchase) === status && fits(purchase))
    .sort((first, second) => Date.parse(second.purchasedAt) - Date.parse(first.purchasedAt));
}

/** A free post where one is left, else the purchase that expires first. */
function postWithoutChoice(desk: Desk, user: User, ad: Ad): void {
  // Only a limited ad needs a free post. For an ad in another state the test stops at the first
  // half, so takeFreeAd is not called and the ad goes straight back online.
  if (ad.state !== "limited" || takeFreeAd(desk, user, ad.categoryID)) {
    republish(desk, ad);
    return;
  }
  // Of two active purchases that end on the 3rd and the 10th, the one of the 3rd is used, so that
  // less is lost to expiry.
  const [purchase] = purchasesOf(desk, user, "active", ad).sort(
    (first, second) => Date.parse(first.expiresAt) - Date.parse(second.expiresAt),
  );
  if (purchase === undefined) {
    throw new Refusal(403, "No free ad is left");
  }
  // The purchase still has to pass the checks in consume, which may refuse it.
  consume(desk, ad, purchase);
}

/** Every use of any purchase on the ad. */
const usesOn = ({ store }: Desk, ad: Ad) =>
  store.purchases
    .all()
    .flatMap(({ id, consumptions }) =>
      consumptions
        .filter(({ adExternalID }) => adExternalID === ad.externalID)
        .map(({ appliedAt, expiresAt }) => ({ productPurchaseId: id, appliedAt, expiresAt })),
    );

/** What can be bought, what was bought, and using it. */
export function packageRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  // Lets through the buyer and the agent to whom the purchase was shared out. This is wider than
  // purchasesOf, which lists a shared purchase for the agent alone.
  const ownPurchase = (user: User, id: string): Purchase => {
    const purchase = existing(store.purchases.get(id), "The purchase");
    const agent = purchase.agentExternalID === null ? undefined : store.agents.get(purchase.agentExternalID);
    if (purchase.userExternalID !== user.externalID && agent?.userExternalID !== user.externalID) {
      throw new Refusal(403, "This belongs to another user");
    }
    return purchase;
  };

  app.get("/api/listing/:ad/packageOffers", (context) => {
    const { ad } = requireOwnAd(desk, context);
    const language = languageOf(context);
    return context.json(offersForAd(desk, ad).map((offered) => offerDocument(desk, offered, language)));
  });

  app.get("/api/catalog/packages/category/:category/location/:location", (context) => {
    const categoryID = context.req.param("category");
    const locationID = context.req.param("location");
    // An unknown category or location ends the request here instead of giving an empty list.
    existing(desk.catalogue.categories.find(categoryID), "The category");
    existing(desk.catalogue.locations.find(locationID), "The location");
    const language = languageOf(context);
    const offers = catalogueOffers(
      desk,
      { categoryID, locationID },
      listIn(context, "roles"),
      listIn(context, "types"),
    );
    return context.json(offers.map((offered) => offerDocument(desk, offered, language)));
  });

  // The switch replaces the whole table of rates, so a value set there has to name both
  // currencies.
  app.get("/api/catalog/packages/exchangeRate", (context) =>
    context.json({
      rates: desk.sandbox.switches.value("exchangeRates") ?? { USD: 1, LBP: POUNDS_FOR_A_DOLLAR },
    }),
  );

  app.get("/api/user/:user/productPurchases", (context) => {
    const user = requireOwner(desk, context);
    const language = languageOf(context);
    // The status is compared as text with what statusOf gives, so an unknown one yields an empty
    // list, not an error.
    const status = context.req.query("status") ?? "active";
    const adExternalID = context.req.query("adExternalID");
    const ad = adExternalID ? existing(store.ads.get(adExternalID), "The ad") : null;
    return context.json(
      purchasesOf(desk, user, status, ad).map((purchase) => purchaseDocument(desk, purchase, language)),
    );
  });

  app.get("/api/user/:user/productPurchases/:purchase/ads/", (context) => {
    const purchase = ownPurchase(requireOwner(desk, context), context.req.param("purchase"));
    const language = languageOf(context);
    // An ad on which the purchase was used three times appears once; the single uses are listed
    // inside its entry.
    const usedOn = new Set(purchase.consumptions.map(({ adExternalID }) => adExternalID));
    // An ad that is no longer in the store is skipped. The uses listed for the others come from
    // all purchases, not just from this one.
    const results = [...usedOn].flatMap((adExternalID) => {
      const ad = store.ads.get(adExternalID);
      return ad === undefined
        ? []
        : {
            externalID: ad.externalID,
            title: ad.title[language],
            coverPhoto: coverPhotoOf(desk, ad),
            virtualState: virtualStateOf(ad, desk.now()),
            createdAt: ad.createdAt,
            allProductConsumptions: usesOn(desk, ad),
          };
    });
    return context.json({ results });
  });

  app.post("/api/payment/order", async (context) => {
    const user = requireUser(desk, context);
    return context.json({ orderExternalID: placeOrder(desk, user, await readBody(context)).externalID });
  });

  app.post("/api/listing/:ad/product/", async (context) => {
    const { ad, user } = requireOwnAd(desk, context);
    // ownPurchase has to come first, because consume checks the purchase's state and fit but not
    // whose it is.
    consume(desk, ad, ownPurchase(user, textIn(await readBody(context), "productPurchaseID")));
    return context.body(null, 204);
  });

  app.post("/api/listing/:ad/activate/", async (context) => {
    const { ad, user } = requireOwnAd(desk, context);
    const purchaseID = textIn(await readBody(context), "productPurchaseID");
    // Has to be checked here as well as in consume, because a free post goes to republish, which
    // puts an ad online without looking for a rejection.
    refuseRejectedAd(ad);
    // An ad that is already posted would otherwise use up a free post or a purchase for nothing.
    if (!needsPosting(ad)) {
      throw new Refusal(400, "This ad is posted already");
    }
    if (purchaseID === "") {
      postWithoutChoice(desk, user, ad);
    } else {
      consume(desk, ad, ownPurchase(user, purchaseID));
    }
    return context.body(null, 204);
  });

  app.put("/api/listing/:ad/acceptTerms", async (context) => {
    const { ad } = requireOwnAd(desk, context);
    // Takes the last category of the path. If the path is empty there is none, and the terms are
    // refused below.
    const category = desk.catalogue.categories.pathOf(ad.categoryID).at(-1);
    const accepted = textsIn(await readBody(context), "terms").includes(COMMISSION_TERM);
    // Both are needed: the user names the term, and the category has the role that allows it.
    if (!accepted || !category?.roles.includes("allows_free_ad_commission_fee")) {
      throw new Refusal(400, { terms: ["These terms are not offered for this ad"] });
    }
    // The other extra fields are copied along, so that accepting the terms does not wipe them.
    store.ads.update(ad.externalID, { extraFields: { ...ad.extraFields, [COMMISSION_TERM]: "1" } });
    return context.body(null, 204);
  });

  app.get("/api/user/:user/payments", (context) => {
    const user = requireOwner(desk, context);
    const language = languageOf(context);
    // Any other value, or none, means newest first.
    const isOldestFirst = context.req.query("sorting") === "asc-date";
    // For payments at 100 and 300 the difference is 200, which puts 300 first; the factor -1 turns
    // that round. Orders not yet paid are filtered out before, so the zeros do not affect the
    // order.
    const paid = store.orders
      .filter(({ userExternalID, paidAt }) => userExternalID === user.externalID && paidAt !== null)
      .sort((first, second) => ((second.paidAt ?? 0) - (first.paidAt ?? 0)) * (isOldestFirst ? -1 : 1));
    // The total noted when the order was paid wins over today's prices. An order that has none is
    // priced afresh, and one without a source is shown as paid at the checkout.
    return context.json(
      pageOf(
        desk,
        context,
        paid,
        (order): Payment => ({
          id: Number(order.externalID),
          total: order.total === undefined ? totalOf(desk, order) : order.total,
          createdAt: order.paidAt ?? order.createdAt,
          orderExternalID: order.externalID,
          source: order.source ?? "checkout",
          items: pricedLines(desk, order, language),
        }),
        PAYMENTS_PAGE,
      ),
    );
  });

  app.get("/api/user/:user/wallet", (context) => {
    const user = requireOwner(desk, context);
    const credits = creditsOf(desk, user.externalID);
    // Without credits there is no amount to expire, which is sent as null.
    const balance: WalletBalance = { balance: balanceOf(credits), firstAmountToExpire: credits[0] ?? null };
    return context.json(balance);
  });

  return app;
}
