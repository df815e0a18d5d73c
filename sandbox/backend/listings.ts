import { Hono } from "hono";
import { signedUploadPath } from "../images/signatures.ts";
import { adAsSeenBy } from "./adPageRoutes.ts";
import { countByState, findAds } from "./adQueries.ts";
import { readBody, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { fullAdDocument } from "./documents/ads.ts";
import { languageOf } from "./language.ts";
import { pageOf } from "./paging.ts";
import { popularityOf } from "./popularity.ts";
import { notFound, Refusal } from "./refusal.ts";
import { mayEdit, requireApp, requireOwnAd, requireOwner, signedInUser } from "./session.ts";
import { upsertAd } from "./upsert/index.ts";

const OWN_ADS_PAGE = 20;
const CLOSING_REASONS = ["sold", "inactive", "deleted"] as const;

type ClosingReason = (typeof CLOSING_REASONS)[number];

/** Ads: several at once, the user's own, posting, closing. */
export function listingRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  app.post("/api/listing/", async (context) => {
    const { listings } = await readBody(context);
    if (!Array.isArray(listings)) {
      throw new Refusal(400, { listings: ["A list of identifiers is expected"] });
    }
    const ads = listings.flatMap((externalID) => store.ads.get(String(externalID)) ?? []);
    return context.json(ads.map((ad) => adAsSeenBy(desk, signedInUser(desk, context), ad)));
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
