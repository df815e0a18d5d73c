import { Hono } from "hono";
import type {
  AdPerformance,
  CreditConsumptionLogEntryDocument,
  LeadDocument,
  ProductConsumptionDocument,
} from "src/domain";
import type { Ad, Agency, CreditUse, Lead } from "../store/index.ts";
import { DAY } from "../time.ts";
import { requireAdmin, requireMember } from "./agencyRoutes.ts";
import { type Body, readBody, textIn, textsIn } from "./body.ts";
import { agencyBalance, availableCredits, CREDIT_COSTS, costsFor } from "./credits.ts";
import type { Desk } from "./desk.ts";
import { coverPhotoOf, imageDocument } from "./documents/ads.ts";
import { usedCredits } from "./documents/agencies.ts";
import { textTwins } from "./language.ts";
import { pageOf } from "./paging.ts";
import { popularityOf } from "./popularity.ts";
import { applyProduct } from "./promotion.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwnAd, requireUser } from "./session.ts";

const LEADS_PAGE = 20;
const LOG_PAGE = 10;
const LONGEST_SERIES = 30;

/** Spreads a total over days, always in the same way, the newest day last. */
function spread(total: number, days: number, start: number, seed: number) {
  const weights = Array.from({ length: days }, (_, index) => 1 + ((seed + index * 7919) % 5));
  const sum = weights.reduce((all, weight) => all + weight, 0);
  let left = total;
  return weights.map((weight, index) => {
    const value = index === days - 1 ? left : Math.floor((total * weight) / sum);
    left -= value;
    return { timestamp: start + index * DAY, value };
  });
}

function performanceOf(desk: Desk, ad: Ad, start: number): AdPerformance {
  const { searchCount, viewCount, phoneViewCount, chatLeadsCount } = popularityOf(desk, ad);
  const days = Math.min(LONGEST_SERIES, Math.max(1, Math.ceil((desk.now() - start) / DAY)));
  const metric = (total: number) => ({
    total,
    series: spread(total, days, desk.now() - (days - 1) * DAY, ad.id),
  });
  const whatsapp = Math.floor(phoneViewCount / 3);
  const sms = Math.floor(phoneViewCount / 9);
  return {
    metrics: {
      impressions: metric(searchCount),
      views: metric(viewCount),
      leads: metric(phoneViewCount + chatLeadsCount),
      leadsBreakdown: { phone: phoneViewCount - whatsapp - sms, chat: chatLeadsCount, sms, whatsapp },
    },
  };
}

/** The business tool: leads, performance and credits. */
export function businessRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  const leadDocument = (lead: Lead): LeadDocument => {
    const ad = store.ads.get(lead.adExternalID);
    const agent = store.agents.get(ad?.agentExternalID ?? "");
    const buyer = store.users.get(lead.buyerExternalID);
    const price = ad?.extraFields.price;
    return {
      lead_type_sk: lead.type,
      lead_id: lead.id,
      time_sent_local: new Date(lead.sentAt * 1000).toISOString(),
      listing_id: lead.adExternalID,
      listing_title: ad?.title.en ?? null,
      attributes: ad ? { ad_title: ad.title.en } : null,
      listing_price: typeof price === "number" ? price : null,
      listing_currency: "USD",
      listing_image_path: ad ? (coverPhotoOf(desk, ad)?.url ?? null) : null,
      user_id: agent?.userExternalID ?? "",
      user_name: agent?.name.en ?? "",
      agency_id: ad?.agencyExternalID ?? "",
      buyer_name: buyer?.name ?? null,
      buyer_id: lead.buyerExternalID,
      buyer_phone: buyer?.phoneNumber ?? null,
    };
  };

  const matchesLead = (body: Body) => {
    const type = textIn(body, "leadType");
    const agents = textsIn(body, "agentExternalIDs");
    const adExternalID = textIn(body, "adExternalID");
    const words = textIn(body, "freeTextSearch").toLowerCase();
    const { start, end } = (body.dateInterval ?? {}) as {
      start?: string | number | null;
      end?: string | number | null;
    };
    const from = start ? new Date(start).getTime() / 1000 : 0;
    const until = end ? new Date(end).getTime() / 1000 + DAY : Number.POSITIVE_INFINITY;
    return (lead: Lead) => {
      const document = leadDocument(lead);
      const content =
        `${document.listing_title} ${document.buyer_name} ${document.buyer_phone}`.toLowerCase();
      return (
        (type === "" || lead.type === type) &&
        (agents.length === 0 || agents.includes(document.user_id)) &&
        (adExternalID === "" || lead.adExternalID === adExternalID) &&
        content.includes(words) &&
        lead.sentAt >= from &&
        lead.sentAt < until
      );
    };
  };

  app.post("/api/protool/agent/leads", async (context) => {
    const user = requireUser(desk, context);
    const agent = store.agents.find(({ userExternalID }) => userExternalID === user.externalID);
    if (agent === undefined) {
      throw new Refusal(403, "You do not work for an agency");
    }
    const body = await readBody(context);
    const isAdmin = desk.isAgencyAdmin(user, agent.agencyExternalID);
    const page = Number(body.page ?? 1);
    const visible = store.leads.filter(({ adExternalID }) => {
      const ad = store.ads.get(adExternalID);
      return (
        ad?.agencyExternalID === agent.agencyExternalID &&
        (isAdmin || ad.agentExternalID === agent.externalID)
      );
    });
    const found = visible.filter(matchesLead(body)).sort((first, second) => second.sentAt - first.sentAt);
    return context.json({ data: found.slice((page - 1) * LEADS_PAGE, page * LEADS_PAGE).map(leadDocument) });
  });

  app.get("/api/listing/:ad/reports/performance", (context) => {
    const { ad } = requireOwnAd(desk, context);
    const start = Number(context.req.query("startTimestamp") ?? ad.createdAt);
    return context.json(performanceOf(desk, ad, start));
  });

  app.get("/api/listing/:ad/adProductCreditCosts/", (context) => {
    const { ad } = requireOwnAd(desk, context);
    const agency = store.agencies.get(ad.agencyExternalID ?? "");
    return context.json(agency?.credits ? costsFor(desk, ad).map(({ name: _name, ...cost }) => cost) : []);
  });

  app.post("/api/listing/:ad/adProductCreditCosts/apply/", async (context) => {
    const { ad, user } = requireOwnAd(desk, context);
    const agency = existing(store.agencies.get(ad.agencyExternalID ?? ""), "The agency");
    const agent = existing(
      store.agents.find(
        ({ userExternalID, agencyExternalID }) =>
          userExternalID === user.externalID && agencyExternalID === agency.externalID,
      ),
      "The agent",
    );
    const wanted = textsIn(await readBody(context), "adProductCreditCostExternalIDs");
    const costs = costsFor(desk, ad).filter(({ externalID }) => wanted.includes(externalID));
    if (wanted.length === 0 || costs.length !== wanted.length) {
      throw new Refusal(400, { adProductCreditCostExternalIDs: ["This product does not fit the ad"] });
    }
    const price = costs.reduce((sum, { credits }) => sum + credits, 0);
    if (price > availableCredits(desk, agency, agent)) {
      throw new Refusal(412, "Not enough credits");
    }
    for (const { externalID, credits, productBundle } of costs) {
      for (const { type, durationDays } of productBundle.products) {
        applyProduct(desk, ad, { type, duration: durationDays });
      }
      store.creditUses.put({
        id: store.nextID(),
        agencyExternalID: agency.externalID,
        agentExternalID: agent.externalID,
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

  app.get("/api/agency/:agency/agent/:agent/productCredit/", (context) => {
    const { agency, agent, isAdmin } = requireMember(desk, context);
    const asked = existing(store.agents.get(context.req.param("agent")), "The agent");
    if (asked.agencyExternalID !== agency.externalID || (!isAdmin && asked.externalID !== agent.externalID)) {
      throw new Refusal(403, "Only the agency's admins may do this");
    }
    return context.json({
      total: asked.assignedCredits,
      consumed: usedCredits(desk, asked.externalID),
      expiresAt: agency.credits?.expiresAt ?? null,
    });
  });

  app.post("/api/agency/:agency/agentUser/:user/productCredit/", async (context) => {
    const { agency } = requireAdmin(desk, context);
    const agent = existing(
      store.agents.find(
        ({ userExternalID, agencyExternalID }) =>
          userExternalID === context.req.param("user") && agencyExternalID === agency.externalID,
      ),
      "The agent",
    );
    const credit = Number((await readBody(context)).credit);
    const { totalCredits, ownerConsumptions, assignedToAgents } = agencyBalance(desk, agency);
    const free = totalCredits - ownerConsumptions - assignedToAgents + agent.assignedCredits;
    if (!Number.isInteger(credit) || credit < usedCredits(desk, agent.externalID) || credit > free) {
      throw new Refusal(400, { credit: ["This many credits cannot be assigned"] });
    }
    store.agents.update(agent.externalID, { assignedCredits: credit });
    return context.body(null, 204);
  });

  /** The uses that `scope` and the agent's user in the query ask for. */
  const usesIn = (
    agency: Agency,
    scope: string | undefined,
    userExternalID: string | undefined,
  ): CreditUse[] =>
    store.creditUses
      .filter((use) => {
        const agent = store.agents.get(use.agentExternalID);
        const isOwner = agent?.roles.includes("Owner") ?? false;
        return (
          use.agencyExternalID === agency.externalID &&
          (!userExternalID || agent?.userExternalID === userExternalID) &&
          (scope !== "self" || isOwner) &&
          (scope !== "agents" || !isOwner || Boolean(userExternalID))
        );
      })
      .sort((first, second) => second.createdAt - first.createdAt || second.id - first.id);

  const costOf = ({ costID }: CreditUse) =>
    existing(
      CREDIT_COSTS.find(({ externalID }) => externalID === costID),
      "The product",
    );

  const logEntry = (use: CreditUse): CreditConsumptionLogEntryDocument => {
    const { name, productBundle } = costOf(use);
    const ad = existing(store.ads.get(use.adExternalID), "The ad");
    const agent = store.agents.get(use.agentExternalID);
    return {
      ...textTwins("name", name),
      consumption: use.credits,
      products: productBundle.products.map(({ type }) => type),
      createdAt: use.createdAt,
      ad: {
        externalID: ad.externalID,
        ...textTwins("title", ad.title),
        photos: ad.photos.map((photo, index) => imageDocument(desk, photo, index)),
        price: Number(ad.extraFields.price ?? 0),
      },
      ...(agent ? { agent: textTwins("name", agent.name) } : {}),
    };
  };

  app.get("/api/agency/:agency/productCredit/consumptionLog", (context) => {
    const { agency, agent, isAdmin } = requireMember(desk, context);
    const asked = isAdmin ? context.req.query("agent_user_external_id") : agent.userExternalID;
    const uses = usesIn(agency, isAdmin ? context.req.query("scope") : undefined, asked);
    return context.json(pageOf(desk, context, uses, logEntry, LOG_PAGE));
  });

  app.get("/api/agency/:agency/productCredit/breakDown", (context) => {
    const { agency, agent, isAdmin } = requireMember(desk, context);
    const asked = isAdmin ? context.req.query("agent_user_external_id") : agent.userExternalID;
    const uses = usesIn(agency, isAdmin ? context.req.query("scope") : undefined, asked);
    const rows = CREDIT_COSTS.flatMap(({ externalID, name, productBundle }): ProductConsumptionDocument[] => {
      const spent = uses.filter(({ costID }) => costID === externalID);
      return spent.length === 0
        ? []
        : [
            {
              ...textTwins("name", name),
              consumption: spent.reduce((sum, { credits }) => sum + credits, 0),
              adsCount: new Set(spent.map(({ adExternalID }) => adExternalID)).size,
              products: productBundle.products.map(({ type }) => type),
            },
          ];
    });
    return context.json(rows);
  });

  return app;
}
