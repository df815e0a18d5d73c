/*
 * Serves the routes that deal with ads as a group or belong to their owner: fetching by
 * identifiers, posting, closing, popularity figures, the user's own list and the address for
 * uploading a picture. The handlers look up and filter in the store and leave the shaping of
 * documents, paging and access checks to helpers. Bad input is answered by throwing a Refusal, not
 * by returning a response.
 */
import { Hono } from "hono";
import { signedUploadPath } from "../images/signatures.ts";
import { adAsSeenBy } from "./adPageRoutes.ts";
import { countByState, findAds } from "./adQueries.ts";
import { readBody } from "./body.ts";
import { closeAd } from "./closing.ts";
import type { Desk } from "./desk.ts";
import { fullAdDocument } from "./documents/ads.ts";
import { languageOf } from "./language.ts";
import { pageOf } from "./paging.ts";
import { popularityOf } from "./popularity.ts";
import { Refusal } from "./refusal.ts";
import { mayEdit, requireApp, requireOwnAd, requireOwner, signedInUser, worksOn } from "./session.ts";
import { upsertAd } from "./upsert/index.ts";

const OWN_ADS_PAGE = 20;

/** Ads: several at once, the user's own, posting, closing. */
export function listingRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  app.post("/api/listing/", async (context) => {
    const { listings } = await readBody(context);
    // The body comes from outside, so its shape is checked before flatMap is called on it.
    if (!Array.isArray(listings)) {
      throw new Refusal(400, { listings: ["A list of identifiers is expected"] });
    }
    // Unknown identifiers are skipped without an error, so the answer can be shorter than the
    // request. Order and repeated identifiers are kept, and numbers are accepted because of
    // String.
    const ads = listings.flatMap((externalID) => store.ads.get(String(externalID)) ?? []);
    // The viewer is passed along with the ad, as the document depends on who is asking.
    return context.json(ads.map((ad) => adAsSeenBy(desk, signedInUser(desk, context), ad)));
  });

  app.post("/api/listing/upsert", async (context) =>
    context.json(upsertAd(desk, context, await readBody(context))),
  );

  app.get("/api/listing/reports/metrics", (context) => {
    requireApp(context);
    const user = signedInUser(desk, context);
    // Without the parameter the split gives one empty identifier. Ads the user does not work on
    // are filtered out in silence, and a request without a signed-in user gets an empty object.
    const ads = (context.req.query("externalIDs") ?? "")
      .split(",")
      .flatMap((externalID) => store.ads.get(externalID) ?? [])
      .filter((ad) => user !== undefined && worksOn(desk, user, ad));
    return context.json(Object.fromEntries(ads.map((ad) => [ad.externalID, popularityOf(desk, ad)])));
  });

  app.post("/api/listing/:ad/close/", (context) => closeAd(desk, context));

  app.get("/api/user/:user/ads/", (context) => {
    const user = requireOwner(desk, context);
    // Without the parameter, or with an agent the store does not know, this is undefined and the
    // list falls back to the user's own ads.
    const agent = store.agents.get(context.req.query("agent_external_id") ?? "");
    // When an agent is named, each ad must also pass mayEdit. Without that test any user could
    // list another agent's ads by naming the agent.
    const own = store.ads.filter((ad) =>
      agent === undefined
        ? ad.userExternalID === user.externalID
        : ad.agentExternalID === agent.externalID && mayEdit(desk, user, ad),
    );
    // Ads are turned into documents by a callback that pageOf receives, along with the default
    // size of the page.
    const page = pageOf(
      desk,
      context,
      findAds(desk, context, own),
      (ad) => fullAdDocument(desk, ad),
      OWN_ADS_PAGE,
    );
    // The counts come from a second search with inAnyState set, not from the list that was paged
    // above.
    return context.json({
      ...page,
      countByState: countByState(desk, findAds(desk, context, own, { inAnyState: true })),
    });
  });

  app.get("/api/user/:user/ads/:ad/stateDetails/", (context) => {
    requireOwner(desk, context);
    // Checks the ad itself, in addition to the check of the user in the path one line up.
    const { ad } = requireOwnAd(desk, context);
    // An ad without a long message gives an empty text, so the key is present in either case.
    return context.json({ longMessage: ad.longMessage?.[languageOf(context)] ?? "" });
  });

  app.get("/api/getUploadSignedURL/:folder", (context) => {
    requireApp(context);
    const imageName = context.req.query("imageName") ?? "";
    // The name goes into a path, so only letters, digits, underscores and hyphens pass. Dots and
    // slashes are refused, and so is an empty or missing name because of the plus sign.
    if (context.req.param("folder") !== "temp" || !/^[\w-]+$/.test(imageName)) {
      throw new Refusal(400, "Only named pictures in the folder temp are taken");
    }
    // signedUploadPath gives a path without a host; the origin in front makes it a full address.
    return context.json({ url: desk.origin + signedUploadPath(imageName, context.req.query("acl") ?? "") });
  });

  return app;
}
