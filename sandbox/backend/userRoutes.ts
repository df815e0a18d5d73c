import { Hono } from "hono";
import type { UserVerification, VerificationImageDTO } from "src/domain";
import { signedUploadPath } from "../images/signatures.ts";
import { readBody, requireText, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { userDocument } from "./documents/users.ts";
import { languageOf } from "./language.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwner } from "./session.ts";
import { limitOf } from "./upsert/limits.ts";

const IMAGE_TYPES = ["id", "passport", "selfie"];

/** People as others see them, their limits, roles and verification. */
export function userRoutes(desk: Desk): Hono {
  const { store, catalogue, sandbox } = desk;
  const app = new Hono();

  const findPeople = (externalIDs: readonly string[]) =>
    externalIDs.flatMap((externalID) => {
      const user = store.users.findByExternalID(externalID);
      return user === undefined || user.disabled ? [] : userDocument(desk, user);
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
