import { Hono } from "hono";
import type { FullAdDocument } from "src/domain";
import type { Ad, User } from "../store/index.ts";
import { DAY } from "../time.ts";
import { type Body, readBody, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { fullAdDocument } from "./documents/ads.ts";
import { existing, Refusal } from "./refusal.ts";
import { mayEdit, requireOwner, signedInUser } from "./session.ts";

const REPORTS_A_DAY = 10;
const ISSUES = [
  "offensive",
  "fraud",
  "duplicate",
  "sold",
  "wrong_category",
  "unavailable",
  "fake",
  "indecent",
  "other",
];

const isKeeper = (desk: Desk, user: User | undefined, ad: Ad) =>
  user !== undefined && mayEdit(desk, user, ad);

/** Only those who look after an ad get the number with it. */
export function adAsSeenBy(desk: Desk, user: User | undefined, ad: Ad): FullAdDocument {
  const document = fullAdDocument(desk, ad);
  return isKeeper(desk, user, ad)
    ? document
    : { ...document, contactInfo: { ...ad.contactInfo, mobile: "" } };
}

function numbersOf(desk: Desk, user: User | undefined, ad: Ad) {
  const { agents, users } = desk.store;
  const { roles, mobile } = ad.contactInfo;
  const agent = agents.get(ad.agentExternalID ?? "");
  const seller = users.get(ad.userExternalID);
  const showsPhone = roles.includes("show_phone_number");
  return {
    mobile: showsPhone || isKeeper(desk, user, ad) ? mobile : "",
    phone: showsPhone ? (seller?.phoneNumber ?? "") : "",
    whatsapp: roles.includes("show_whatsapp_phone_number")
      ? (agent?.whatsappNumber ?? seller?.whatsappNumbers[0] ?? mobile)
      : "",
  };
}

function report(desk: Desk, user: User, ad: Ad, template: Body): void {
  const { store } = desk;
  if (!ISSUES.includes(textIn(template, "issue"))) {
    throw new Refusal(400, { issue: [`One of ${ISSUES.join(", ")} is expected`] });
  }
  const earlier = store.complaints.filter(
    ({ about, byExternalID }) => about === "ad" && byExternalID === user.externalID,
  );
  if (earlier.some(({ aboutID }) => aboutID === ad.externalID)) {
    throw new Refusal(409, ["Ad already reported"]);
  }
  if (earlier.filter(({ createdAt }) => createdAt > desk.now() - DAY).length >= REPORTS_A_DAY) {
    throw new Refusal(429, ["Too many reports today"]);
  }
  store.complaints.put({
    id: String(store.nextID()),
    about: "ad",
    aboutID: ad.externalID,
    byExternalID: user.externalID,
    createdAt: desk.now(),
    template,
  });
}

/** What the page of one ad asks for: the ad, its numbers, reporting it. */
export function adPageRoutes(desk: Desk): Hono {
  const { ads } = desk.store;
  const app = new Hono();

  const undeleted = (ad: Ad | undefined) => existing(ad?.state === "deleted" ? undefined : ad, "The ad");

  app.get("/api/listing/", (context) => {
    const ad = undeleted(ads.get(context.req.query("external_id") ?? ""));
    return context.json(adAsSeenBy(desk, signedInUser(desk, context), ad));
  });

  app.get("/api/listing/:ad/contactInfo/", (context) =>
    context.json(numbersOf(desk, signedInUser(desk, context), undeleted(ads.get(context.req.param("ad"))))),
  );

  app.post("/api/listing/id/:id/complaints/", async (context) => {
    const body = await readBody(context);
    const user = requireOwner(desk, context, textIn(body, "userID"));
    report(desk, user, undeleted(ads.find(({ id }) => String(id) === context.req.param("id"))), body);
    return context.body(null, 204);
  });

  return app;
}
