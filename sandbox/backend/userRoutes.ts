import { Hono } from "hono";
import type { BillingInformation, UserSettings, UserVerification, VerificationImageDTO } from "src/domain";
import { parseEmail } from "../identity/identifiers.ts";
import { signedUploadPath } from "../images/signatures.ts";
import { readBody, requireText, textIn, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { userDocument } from "./documents/users.ts";
import { languageOf } from "./language.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwner, requireUser } from "./session.ts";
import { limitOf } from "./upsert/limits.ts";
import { adoptUpload } from "./upsert/photos.ts";

const IMAGE_TYPES = ["id", "passport", "selfie"];

/** People as others see them, and what they decide about themselves. */
export function userRoutes(desk: Desk): Hono {
  const { store, catalogue, sandbox } = desk;
  const app = new Hono();

  const findPeople = (externalIDs: readonly string[]) =>
    externalIDs.flatMap((externalID) => {
      const user = store.users.findByExternalID(externalID);
      return user === undefined || user.disabled ? [] : userDocument(user);
    });

  app.get("/api/users/search/", (context) =>
    context.json(findPeople(context.req.queries("externalIDs") ?? [])),
  );
  app.post("/api/users/search/", async (context) =>
    context.json(findPeople(textsIn(await readBody(context), "externalIDs"))),
  );

  app.get("/api/user/:user/limits/", (context) => {
    const user = requireOwner(desk, context);
    const asked = context.req.queries("category");
    const tops = asked
      ? asked.flatMap((externalID) => {
          const category = existing(catalogue.categories.find(externalID), "The category");
          return catalogue.categories.pathOf(category.id).slice(0, 1);
        })
      : catalogue.categories.childrenOf(null);
    return context.json(
      [...new Set(tops)].map((category) => limitOf(desk, user, category, languageOf(context))),
    );
  });

  app.get("/api/user/:user/roles/", (context) => context.json(requireOwner(desk, context).roles));

  app.get("/api/user/:user/settings/", (context) =>
    context.json(desk.profile(requireOwner(desk, context).externalID).settings),
  );
  app.patch("/api/user/:user/settings/", async (context) => {
    const user = requireOwner(desk, context);
    const { settings } = desk.profile(user.externalID);
    const changes = await readBody(context);
    const wrong = Object.entries(changes).find(
      ([name, value]) => typeof value !== typeof settings[name as keyof UserSettings],
    );
    if (wrong) {
      throw new Refusal(400, { [wrong[0]]: ["There is no such setting"] });
    }
    desk.changeProfile(user.externalID, { settings: { ...settings, ...changes } });
    return context.body(null, 204);
  });

  app.post("/api/user/:user/image", async (context) => {
    const user = requireOwner(desk, context);
    const picture = adoptUpload(desk, requireText(await readBody(context), "fileURL"));
    if (picture === undefined) {
      throw new Refusal(400, { fileURL: ["No picture was uploaded there"] });
    }
    store.users.update(user.externalID, { imageID: String(picture) });
    return context.body(null, 204);
  });
  app.delete("/api/user/:user/image", (context) => {
    store.users.update(requireOwner(desk, context).externalID, { imageID: null });
    return context.body(null, 204);
  });

  app.get("/api/user/billingInfo/:user", (context) => {
    const { billing } = desk.profile(requireOwner(desk, context).externalID);
    return billing === null ? context.body(null, 204) : context.json(billing);
  });
  app.post("/api/user/billingInfo/:user", async (context) => {
    const user = requireOwner(desk, context);
    const body = await readBody(context);
    const isBusiness = textIn(body, "customer_type") === "business";
    if (parseEmail(requireText(body, "email")) === null) {
      throw new Refusal(400, { email: ["A valid e-mail address is needed"] });
    }
    for (const name of isBusiness ? ["business_name", "customer_name", "address_line_one", "city"] : []) {
      requireText(body, name);
    }
    const billing: BillingInformation = {
      customerType: isBusiness ? "business" : "residential",
      email: textIn(body, "email"),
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
    desk.changeProfile(user.externalID, { billing });
    return context.json(billing);
  });

  app.post("/api/user/:user/complaint", async (context) => {
    const reporter = requireUser(desk, context);
    const reported = existing(store.users.findByExternalID(context.req.param("user")), "The user");
    store.complaints.put({
      id: String(store.nextID()),
      about: "user",
      aboutID: reported.externalID,
      byExternalID: reporter.externalID,
      createdAt: desk.now(),
      template: await readBody(context),
    });
    return context.body(null, 204);
  });

  app.get("/api/user/:user/verification", (context) =>
    context.json(desk.profile(requireOwner(desk, context).externalID).verification),
  );
  app.post("/api/user/:user/verification", async (context) => {
    const user = requireOwner(desk, context);
    if (sandbox.switches.isOn("refuseVerification")) {
      throw new Refusal(422, "The documents cannot be read");
    }
    const { images } = await readBody(context);
    const sent = Array.isArray(images) ? (images as VerificationImageDTO[]) : [];
    const isComplete =
      sent.some(({ imageType }) => imageType === "selfie") &&
      sent.some(({ imageType }) => imageType !== "selfie");
    const areThere = sent.every(
      ({ imageID, imageType }) => IMAGE_TYPES.includes(imageType) && store.uploads.get(imageID) !== undefined,
    );
    if (!isComplete || !areThere) {
      throw new Refusal(400, { images: ["Uploaded photos of a document and a selfie are needed"] });
    }
    const verification: UserVerification = {
      status: "pending",
      submittedAt: new Date().toISOString(),
      expiresAt: null,
      rejectionReason: null,
    };
    desk.changeProfile(user.externalID, { verification });
    return context.json(verification);
  });
  app.post("/api/user/:user/verification/presignedUrl", async (context) => {
    requireOwner(desk, context);
    const fileName = requireText(await readBody(context), "fileName");
    return context.json({ presignedURL: desk.origin + signedUploadPath(fileName.replace(/\.\w+$/, ""), "") });
  });

  return app;
}
