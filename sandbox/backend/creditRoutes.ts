/*
 * Lets agency members spend credits on ads, lets admins hand credits out to agents, and reports on
 * both. Spending adds one record of use for each product bought, and no balance is written at that
 * moment: balances, the log and the breakdown are all derived from those records. The one stored
 * figure that changes here is an agent's assigned credits. Handlers that write read the request
 * body first, so that their checks and their writes run without a pause in between.
 */
import { type Context, Hono } from "hono";
import type { CreditConsumptionLogEntryDocument, ProductConsumptionDocument } from "src/domain";
import { ALL_CREDIT_COSTS, type CreditCost } from "../store/creditCosts.ts";
import type { Ad, Agency, Agent, CreditUse } from "../store/index.ts";
import { requireAdmin, requireMember } from "./agencyRoutes.ts";
import { readBody, textsIn } from "./body.ts";
import {
  agencyBalance,
  costsFor,
  creditsLeftTo,
  freeCredits,
  holdsProduct,
  sumOfCredits,
  usesOf,
} from "./credits.ts";
import type { Desk } from "./desk.ts";
import { imageDocument } from "./documents/ads.ts";
import { usedCredits } from "./documents/agencies.ts";
import { textTwins } from "./language.ts";
import { pageOf } from "./paging.ts";
import { applyProduct } from "./promotion.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireColleaguesAd } from "./session.ts";

const LOG_PAGE = 10;

/**
 * Searches the full list of costs, not the offered ones, so that records of products no longer on
 * offer can still be named.
 */
const costNamed = (costID: string) =>
  existing(
    ALL_CREDIT_COSTS.find(({ externalID }) => externalID === costID),
    "The product",
  );

const typesOf = ({ productBundle }: CreditCost) => productBundle.products.map(({ type }) => type);

/** One row for each kind of product, however long it was bought for. */
function breakDown(uses: readonly CreditUse[]): ProductConsumptionDocument[] {
  // The joined product types act as the key of a kind, so two costs that differ only in duration
  // or price fall into one row.
  const kindOf = (costID: string) => typesOf(costNamed(costID)).join();
  // Rows follow the order of the cost list, not of the spending, and a kind without any use gives
  // no row.
  return [...new Set(ALL_CREDIT_COSTS.map(({ externalID }) => kindOf(externalID)))].flatMap((kind) => {
    const spent = uses.filter(({ costID }) => kindOf(costID) === kind);
    // The name comes from the first use in the list. The uses arrive newest first, so a row is
    // called after the latest purchase of its kind.
    const cost = spent[0] && costNamed(spent[0].costID);
    return cost
      ? {
          ...textTwins("name", cost.name),
          consumption: sumOfCredits(spent),
          adsCount: new Set(spent.map(({ adExternalID }) => adExternalID)).size,
          products: typesOf(cost),
        }
      : [];
  });
}

/** An agency's credits: balances, handing out, spending and its record. */
export function creditRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  // Both the user and the agency have to match, so an agent of another agency is not found even if
  // the user exists.
  const agentOfUser = (agency: Agency, user: string): Agent =>
    existing(
      store.agents.find(
        ({ userExternalID, agencyExternalID }) =>
          userExternalID === user && agencyExternalID === agency.externalID,
      ),
      "The agent",
    );

  // Checks a purchase without changing anything. The order decides the answer: an empty or
  // repeated list gives 400, an unknown product 404, one that the ad's state or running promotions
  // rule out 409.
  function chosenCosts(ad: Ad, wanted: string[]): CreditCost[] {
    if (wanted.length === 0 || new Set(wanted).size < wanted.length) {
      throw new Refusal(400, { adProductCreditCostExternalIDs: ["Name each product once"] });
    }
    const costs = wanted.map(costNamed);
    const offered = costsFor(desk, ad);
    // The comparison is by object identity, so the offered costs have to be the very objects that
    // costNamed finds.
    if (!costs.every((cost) => offered.includes(cost))) {
      throw new Refusal(409, "The ad no longer offers this product");
    }
    // A limited ad has to be posted by exactly one of the chosen products. "post" with
    // "featured-7" passes, "post" with "post-featured-7" would post it twice, and "elite-7" alone
    // would promote an ad that is not posted.
    if (ad.state === "limited" && costs.filter((cost) => holdsProduct(cost, "ad_limit_bump")).length !== 1) {
      throw new Refusal(400, { adProductCreditCostExternalIDs: ["The ad has to be posted, in one way"] });
    }
    return costs;
  }

  // Picks the uses that the log and the breakdown both report, so the two agree for the same
  // query. Scope "self" is the default and is open to every member; any other scope needs an
  // admin.
  function askedUses(context: Context): CreditUse[] {
    const { agency, user, isAdmin } = requireMember(desk, context);
    const scope = context.req.query("scope") ?? "self";
    if (scope !== "self" && !isAdmin) {
      throw new Refusal(403, "Only the agency's admins may do this");
    }
    const named = scope === "self" ? user.externalID : context.req.query("agent_user_external_id");
    // A named user outranks the scope. Without one, "all" keeps everything and any other scope
    // keeps just what agents paid from their assigned credits.
    return usesOf(desk, agency).filter(({ spender, paidBy }) =>
      named ? spender.userExternalID === named : scope === "all" || paidBy === "agent",
    );
  }

  // The agent appears only on uses paid from assigned credits. The name comes from the record
  // itself, so the entry still works after the agent has left.
  function logEntry(use: CreditUse): CreditConsumptionLogEntryDocument {
    const cost = costNamed(use.costID);
    const ad = existing(store.ads.get(use.adExternalID), "The ad");
    return {
      ...textTwins("name", cost.name),
      consumption: use.credits,
      products: typesOf(cost),
      createdAt: use.createdAt,
      ad: {
        externalID: ad.externalID,
        ...textTwins("title", ad.title),
        photos: ad.photos.map((photo, index) => imageDocument(desk, photo, index)),
        price: Number(ad.extraFields.price ?? 0),
      },
      ...(use.paidBy === "agent" ? { agent: textTwins("name", use.spender.name) } : {}),
    };
  }

  app.get("/api/listing/:ad/adProductCreditCosts/", (context) => {
    const { ad } = requireColleaguesAd(desk, context);
    const agency = store.agencies.get(ad.agencyExternalID ?? "");
    return context.json(agency?.credits ? costsFor(desk, ad).map(({ name: _name, ...cost }) => cost) : []);
  });

  app.post("/api/listing/:ad/adProductCreditCosts/apply/", async (context) => {
    // Read first: nothing may wait between the checks and the charge.
    const wanted = textsIn(await readBody(context), "adProductCreditCostExternalIDs");
    const { ad, user } = requireColleaguesAd(desk, context);
    const agency = existing(store.agencies.get(ad.agencyExternalID ?? ""), "The agency");
    // An admin needs an agent record here as well, because the use names its spender by it.
    const agent = agentOfUser(agency, user.externalID);
    const isAdmin = desk.isAgencyAdmin(user, agency.externalID);
    const costs = chosenCosts(ad, wanted);
    // An admin draws on the agency's free credits, an agent on what is left of the assigned ones.
    // The whole sum is compared before the first product is applied, so a purchase is never half
    // paid.
    if (sumOfCredits(costs) > (isAdmin ? freeCredits(desk, agency) : creditsLeftTo(desk, agent))) {
      throw new Refusal(402, "Not enough credits");
    }
    for (const { externalID, credits, productBundle } of costs) {
      // The ad is fetched again for each product, because applying the one before may have changed
      // it: a promotion bought together with the posting has to build on the posted ad.
      for (const { type, durationDays } of productBundle.products) {
        applyProduct(desk, store.ads.get(ad.externalID) ?? ad, { type, duration: durationDays });
      }
      // The price and the spender's name are copied into the record, so it does not depend on the
      // agent's record staying in the store.
      store.creditUses.put({
        id: store.nextID(),
        agencyExternalID: agency.externalID,
        spender: { externalID: agent.externalID, userExternalID: agent.userExternalID, name: agent.name },
        paidBy: isAdmin ? "agency" : "agent",
        adExternalID: ad.externalID,
        costID: externalID,
        credits,
        createdAt: desk.now(),
      });
    }
    return context.body(null, 204);
  });

  app.get("/api/agency/:agency/productCredit/", (context) =>
    context.json(agencyBalance(desk, requireAdmin(desk, context).agency)),
  );

  app.get("/api/agency/:agency/agent/:user/productCredit/", (context) => {
    const { agency, user, isAdmin } = requireMember(desk, context);
    const asked = agentOfUser(agency, context.req.param("user"));
    if (!isAdmin && asked.userExternalID !== user.externalID) {
      throw new Refusal(403, "Only the agency's admins may do this");
    }
    return context.json({
      total: asked.assignedCredits,
      consumed: usedCredits(desk, asked.externalID),
      expiresAt: agency.credits?.expiresAt ?? null,
    });
  });

  app.post("/api/agency/:agency/agentUser/:user/productCredit/", async (context) => {
    const { credit } = await readBody(context);
    const { agency } = requireAdmin(desk, context);
    const agent = agentOfUser(agency, context.req.param("user"));
    // What the agent has not spent can be handed out anew: with 30 free credits and 20 left to the
    // agent, up to 50 may be assigned.
    const most = freeCredits(desk, agency) + creditsLeftTo(desk, agent);
    if (typeof credit !== "number" || !Number.isInteger(credit) || credit < 0 || credit > most) {
      throw new Refusal(400, { credit: ["This many credits cannot be assigned"] });
    }
    // The request sets what the agent has left and does not add to it. The stored figure includes
    // past spending, so 11 used and 5 asked for give 16, of which 5 remain.
    store.agents.update(agent.externalID, { assignedCredits: usedCredits(desk, agent.externalID) + credit });
    return context.body(null, 204);
  });

  app.get("/api/agency/:agency/productCredit/consumptionLog", (context) =>
    context.json(pageOf(desk, context, askedUses(context), logEntry, LOG_PAGE)),
  );

  app.get("/api/agency/:agency/productCredit/breakDown", (context) =>
    context.json(breakDown(askedUses(context))),
  );

  return app;
}
