import { Hono } from "hono";
import type { LeadDocument } from "src/domain";
import { createRecording } from "../chat/sample/attachments.ts";
import { serveRange } from "../serveRange.ts";
import type { Lead } from "../store/index.ts";
import { midnightOf, readTime } from "../time.ts";
import { type Body, readBody, textIn, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { coverPhotoOf } from "./documents/ads.ts";
import { type Language, languageOf } from "./language.ts";
import { performanceOf } from "./performance.ts";
import { Refusal } from "./refusal.ts";
import { requireColleaguesAd, requireUser } from "./session.ts";

const LEADS_PAGE = 20;
const RECORDINGS = { kept: "/api/protool/recordings/call.wav", lost: "/api/protool/recordings/lost.wav" };
const RECORDING_SECONDS = 60;

/** The business tool: leads and performance. */
export function businessRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  const leadDocument = (lead: Lead, language: Language): LeadDocument => {
    const ad = store.ads.get(lead.adExternalID);
    const agent = store.agents.get(ad?.agentExternalID ?? "");
    const buyer = store.users.get(lead.buyerExternalID);
    const price = ad?.extraFields.price;
    const attributes = ad ? { ad_title: ad.title[language] } : null;
    return {
      lead_type_sk: lead.type,
      lead_id: lead.id,
      time_sent_local: new Date(lead.sentAt * 1000).toISOString(),
      listing_id: lead.adExternalID,
      listing_title: ad?.title[language] ?? null,
      // Leads come from several sources, some of which write their attributes as text.
      attributes: lead.type === "chat" ? JSON.stringify(attributes) : attributes,
      listing_price: typeof price === "number" ? price : null,
      listing_currency: "USD",
      listing_image_path: ad ? (coverPhotoOf(desk, ad)?.url ?? null) : null,
      user_id: agent?.userExternalID ?? "",
      user_name: agent?.name[language] ?? "",
      agency_id: ad?.agencyExternalID ?? "",
      buyer_name: buyer?.name ?? null,
      buyer_id: lead.buyerExternalID,
      buyer_phone: buyer?.phoneNumber ?? null,
      call_recording_url:
        lead.type === "phone" && lead.recording ? desk.origin + RECORDINGS[lead.recording] : null,
    };
  };

  const matchesLead = (body: Body, isAdmin: boolean) => {
    const type = textIn(body, "leadType");
    const agents = isAdmin ? textsIn(body, "agentExternalIDs") : [];
    const adExternalID = textIn(body, "adExternalID");
    const words = textIn(body, "freeTextSearch").toLowerCase();
    const { start, end } = (body.dateInterval ?? {}) as { start?: string | null; end?: string | null };
    const from = start ? readTime(start) : 0;
    const until = end ? midnightOf(readTime(end), 1) : Number.POSITIVE_INFINITY;
    return (lead: Lead) => {
      const document = leadDocument(lead, "en");
      const title = store.ads.get(lead.adExternalID)?.title;
      const content = [title?.en, title?.ar, document.buyer_name, document.buyer_phone]
        .join(" ")
        .toLowerCase();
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
    if (!user.realmRoles.some((role) => role.startsWith("pro-"))) {
      throw new Refusal(403, "You do not work for an agency");
    }
    if (agent === undefined) {
      return context.json({ data: [] });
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
    const found = visible
      .filter(matchesLead(body, isAdmin))
      .sort((first, second) => second.sentAt - first.sentAt);
    const language = languageOf(context);
    const shown = found.slice((page - 1) * LEADS_PAGE, page * LEADS_PAGE);
    return context.json({ data: shown.map((lead) => leadDocument(lead, language)) });
  });

  app.get(RECORDINGS.kept, (context) =>
    serveRange(
      new Uint8Array(createRecording(RECORDING_SECONDS)),
      { "content-type": "audio/wav" },
      context.req.header("range"),
    ),
  );

  app.get("/api/listing/:ad/reports/performance", (context) => {
    const { ad } = requireColleaguesAd(desk, context);
    const start = Number(context.req.query("startTimestamp") ?? ad.createdAt);
    return context.json(performanceOf(desk, ad, start));
  });

  return app;
}
