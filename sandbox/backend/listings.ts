import { Hono } from "hono";
import { signedUploadPath } from "../images/signatures.ts";
import type { Ad } from "../store/index.ts";
import { DAY } from "../time.ts";
import { countByState, findAds } from "./adQueries.ts";
import { readBody, requireText, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { fullAdDocument } from "./documents/ads.ts";
import { languageOf } from "./language.ts";
import { pageOf } from "./paging.ts";
import { popularityOf } from "./popularity.ts";
import { existing, notFound, Refusal } from "./refusal.ts";
import { mayEdit, requireApp, requireOwnAd, requireOwner } from "./session.ts";
import { upsertAd } from "./upsert/index.ts";

const OWN_ADS_PAGE = 20;
const REPORTS_A_DAY = 10;
const CLOSING_REASONS = ["sold", "inactive", "deleted"] as const;

type ClosingReason = (typeof CLOSING_REASONS)[number];

/** Ads: one, the user's own, posting, closing, reporting. */
export function listingRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  const publicAd = (externalID: string | undefined): Ad => {
    const ad = existing(store.ads.get(externalID ?? ""), "The ad");
    if (ad.state === "deleted") {
      throw notFound("The ad");
    }
    return ad;
  };

  app.get("/api/listing/", (context) =>
    context.json(fullAdDocument(desk, publicAd(context.req.query("external_id")))),
  );

  app.post("/api/listing/", async (context) => {
    const { listings } = await readBody(context);
    if (!Array.isArray(listings)) {
      throw new Refusal(400, { listings: ["A list of identifiers is expected"] });
    }
    const ads = listings.flatMap((externalID) => store.ads.get(String(externalID)) ?? []);
    return context.json(ads.map((ad) => fullAdDocument(desk, ad)));
  });

  app.post("/api/listing/upsert", async (context) =>
    context.json(upsertAd(desk, context, await readBody(context))),
  );

  app.get("/api/listing/reports/metrics", (context) => {
    requireApp(context);
    const ads = (context.req.query("externalIDs") ?? "")
      .split(",")
      .flatMap((externalID) => store.ads.get(externalID) ?? []);
    return context.json(Object.fromEntries(ads.map((ad) => [ad.externalID, popularityOf(desk, ad)])));
  });

  app.post("/api/listing/id/:id/complaints/", async (context) => {
    const body = await readBody(context);
    const id = Number(context.req.param("id"));
    const ad = existing(
      store.ads.find((candidate) => candidate.id === id),
      "The ad",
    );
    requireText(body, "issue");
    const byExternalID = textIn(body, "userID") || "somebody";
    const earlier = store.complaints.filter(
      (complaint) => complaint.about === "ad" && complaint.byExternalID === byExternalID,
    );
    if (byExternalID !== "somebody" && earlier.some(({ aboutID }) => aboutID === ad.externalID)) {
      throw new Refusal(409, ["Ad already reported"]);
    }
    if (earlier.filter(({ createdAt }) => createdAt > desk.now() - DAY).length >= REPORTS_A_DAY) {
      throw new Refusal(429, ["Too many reports today"]);
    }
    store.complaints.put({
      id: String(store.nextID()),
      about: "ad",
      aboutID: ad.externalID,
      byExternalID,
      createdAt: desk.now(),
      template: body,
    });
    return context.body(null, 204);
  });

  app.get("/api/listing/:ad/contactInfo/", (context) => {
    const ad = publicAd(context.req.param("ad"));
    const { roles, mobile } = ad.contactInfo;
    const agent = ad.agentExternalID === null ? undefined : store.agents.get(ad.agentExternalID);
    const seller = store.users.get(ad.userExternalID);
    const showsPhone = roles.includes("show_phone_number");
    return context.json({
      mobile: showsPhone ? mobile || null : null,
      phone: showsPhone ? (seller?.phoneNumber ?? null) : null,
      whatsapp: roles.includes("show_whatsapp_phone_number")
        ? (agent?.whatsappNumber ?? seller?.whatsappNumbers[0] ?? (mobile || null))
        : null,
    });
  });

  app.post("/api/listing/:ad/close/", async (context) => {
    const { ad } = requireOwnAd(desk, context);
    const reason = textIn(await readBody(context), "reason") as ClosingReason;
    if (!CLOSING_REASONS.includes(reason)) {
      throw new Refusal(400, { reason: [`One of ${CLOSING_REASONS.join(", ")} is expected`] });
    }
    if (ad.state === "deleted") {
      throw notFound("The ad");
    }
    store.ads.update(ad.externalID, { state: reason, stateMessage: null, updatedAt: desk.now() });
    return context.body(null, 204);
  });

  app.get("/api/user/:user/ads/", (context) => {
    const user = requireOwner(desk, context);
    const agent = store.agents.get(context.req.query("agent_external_id") ?? "");
    const own = store.ads.filter((ad) =>
      agent === undefined
        ? ad.userExternalID === user.externalID
        : ad.agentExternalID === agent.externalID && mayEdit(desk, user, ad),
    );
    const page = pageOf(
      desk,
      context,
      findAds(desk, context, own),
      (ad) => fullAdDocument(desk, ad),
      OWN_ADS_PAGE,
    );
    return context.json({ ...page, countByState: countByState(desk, own) });
  });

  app.get("/api/user/:user/ads/:ad/stateDetails/", (context) => {
    requireOwner(desk, context);
    const { ad } = requireOwnAd(desk, context);
    return context.json({ longMessage: ad.longMessage?.[languageOf(context)] ?? "" });
  });

  app.get("/api/getUploadSignedURL/:folder", (context) => {
    requireApp(context);
    const imageName = context.req.query("imageName") ?? "";
    if (context.req.param("folder") !== "temp" || !/^[\w-]+$/.test(imageName)) {
      throw new Refusal(400, "Only named pictures in the folder temp are taken");
    }
    return context.json({ url: desk.origin + signedUploadPath(imageName, context.req.query("acl") ?? "") });
  });

  return app;
}
