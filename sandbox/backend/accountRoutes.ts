import { Hono } from "hono";
import type { BillingInformation } from "src/domain";
import { parseEmail } from "../identity/identifiers.ts";
import { type Body, readBody, requireText, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwner, requireUser } from "./session.ts";
import { adoptUpload } from "./upsert/photos.ts";

/** "allowCallForPriceAds" is missing: only the marketplace grants it. */
const SWITCHES = [
  "showPhoneNumberInAds",
  "allowChatCommunicationInAds",
  "chatSafetyTipsActive",
  "offersNotificationsActive",
  "recommendationsNotificationsActive",
];
const LANGUAGES: readonly unknown[] = ["en", "ar"];
const NEEDED_OF_BUSINESS = ["business_name", "customer_name", "vat_number", "address_line_one", "city"];
const COMPLAINT_REASONS = ["1", "2", "3", "4", "5", "6"];
const COMMENT_LENGTH = { least: 3, most: 256 };

const refusal = (field: string, text: string) => new Refusal(400, { [field]: [text] });

const isSetting = (name: string, value: unknown) =>
  name === "pushNotificationLanguage"
    ? LANGUAGES.includes(value)
    : SWITCHES.includes(name) && typeof value === "boolean";

function readBilling(body: Body): BillingInformation {
  const customerType = textIn(body, "customer_type");
  if (customerType !== "business" && customerType !== "residential") {
    throw refusal("customer_type", "One of residential, business is expected");
  }
  const email = textIn(body, "email");
  if (email !== "" && parseEmail(email) === null) {
    throw refusal("email", "A valid e-mail address is needed");
  }
  for (const name of customerType === "business" ? NEEDED_OF_BUSINESS : []) {
    requireText(body, name);
  }
  return {
    customerType,
    email,
    customerName: textIn(body, "customer_name"),
    businessName: textIn(body, "business_name"),
    phoneNumber: textIn(body, "phone_number"),
    addressLineOne: textIn(body, "address_line_one"),
    addressLineTwo: textIn(body, "address_line_two"),
    city: textIn(body, "city"),
    state: textIn(body, "state"),
    vatNumber: textIn(body, "vat_number"),
    commercialNumber: textIn(body, "commercial_number"),
  };
}

function readComplaint(body: Body): Body {
  if (!COMPLAINT_REASONS.includes(textIn(body, "reason"))) {
    throw refusal("reason", `One of ${COMPLAINT_REASONS.join(", ")} is expected`);
  }
  const { least, most } = COMMENT_LENGTH;
  const { length } = textIn(body, "comment") === "" ? "" : String(body.comment);
  if (length < least || length > most) {
    throw refusal("comment", `Between ${least} and ${most} characters are expected`);
  }
  return body;
}

/** What people decide about their own account, and their complaints about others. */
export function accountRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  app.get("/api/user/:user/settings/", (context) =>
    context.json(desk.profile(requireOwner(desk, context).externalID).settings),
  );
  app.patch("/api/user/:user/settings/", async (context) => {
    const { externalID } = requireOwner(desk, context);
    const changes = await readBody(context);
    const wrong = Object.entries(changes).find(([name, value]) => !isSetting(name, value));
    if (wrong) {
      throw refusal(wrong[0], "This setting cannot be given this value");
    }
    desk.changeProfile(externalID, { settings: { ...desk.profile(externalID).settings, ...changes } });
    return context.body(null, 204);
  });

  app.post("/api/user/:user/image", async (context) => {
    const { externalID } = requireOwner(desk, context);
    const body = await readBody(context);
    const name = requireText(body, "imageExternalId");
    const address = requireText(body, "fileURL");
    if (!name.startsWith(`${externalID}-`) || !address.endsWith(`/${name}`)) {
      throw refusal("imageExternalId", "This is not a picture of this user");
    }
    const picture = adoptUpload(desk, address);
    if (picture === undefined) {
      throw refusal("fileURL", "No picture was uploaded there");
    }
    store.users.update(externalID, { imageID: String(picture), freshImageName: name });
    return context.body(null, 204);
  });
  app.delete("/api/user/:user/image", (context) => {
    store.users.update(requireOwner(desk, context).externalID, { imageID: null, freshImageName: null });
    return context.body(null, 204);
  });

  app.get("/api/user/billingInfo/:user", (context) =>
    context.json(desk.profile(requireOwner(desk, context).externalID).billing ?? {}),
  );
  app.post("/api/user/billingInfo/:user", async (context) => {
    const { externalID } = requireOwner(desk, context);
    const billing = readBilling(await readBody(context));
    desk.changeProfile(externalID, { billing });
    return context.json(billing);
  });

  app.post("/api/user/:user/complaint", async (context) => {
    const reporter = requireUser(desk, context);
    const reported = existing(store.users.get(context.req.param("user")), "The user");
    const template = readComplaint(await readBody(context));
    store.complaints.put({
      id: String(store.nextID()),
      about: "user",
      aboutID: reported.externalID,
      byExternalID: reporter.externalID,
      createdAt: desk.now(),
      template,
    });
    return context.body(null, 204);
  });

  return app;
}
