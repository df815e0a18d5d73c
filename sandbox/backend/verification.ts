/*
 * Lets users apply for an identity check with uploaded photos, and lets a reviewer decide on it.
 * The applicant asks for a signed address per photo, uploads there and then hands in the image
 * IDs, which sets the profile to pending. The reviewer's verdict updates the profile and the badge
 * and queues a push message. Expiry has no timer: it takes effect when readVerification next reads
 * the profile, so reads should go through that function.
 */
import { Hono } from "hono";
import type { UserVerification, VerificationImageDTO } from "src/domain";
import { signedUploadPath } from "../images/index.ts";
import { queuePush } from "../push/outbox.ts";
import type { User, Verification } from "../store/index.ts";
import { DAY_IN_MS } from "../time.ts";
import { readBody, requireText } from "./body.ts";
import type { Desk } from "./desk.ts";
import { inLanguage, languageOf } from "./language.ts";
import { existing, Refusal } from "./refusal.ts";
import { requireOwner } from "./session.ts";

const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;
const ADDRESS_LIFE_IN_SECONDS = 300;
/**
 * Types are sorted and joined before the comparison, so each entry must stay in alphabetical
 * order.
 */
const COMPLETE_SETS = ["id,id,selfie,selfie", "passport,selfie,selfie"];
const SUSPENDED: readonly unknown[] = ["light_banned", "banned"];

const VERDICTS = {
  approved: { en: "Your identity is verified.", ar: "تم توثيق هويتك." },
  rejected: { en: "Your verification request was denied.", ar: "تم رفض طلب التوثيق." },
  expired: { en: "Your verification has expired.", ar: "انتهت صلاحية توثيقك." },
};

/** The owner is part of a photo's name, so that nobody can hand in or overwrite another's. */
const nameOf = (user: User, imageID: string) => `verification-${user.externalID}-${imageID}`;

/**
 * Without an expiry this is NaN, for which every comparison is false.
 */
const timeLeft = ({ expiresAt }: Verification) => Date.parse(expiresAt ?? "") - Date.now();

/**
 * Reading can write: an approval whose time has run out is stored as expired, and the badge is
 * taken away.
 */
function readVerification(desk: Desk, user: User): Verification {
  const { verification } = desk.profile(user.externalID);
  // The negated comparison also holds for NaN, so an approval without an expiry stays approved.
  if (verification.status !== "approved" || !(timeLeft(verification) <= 0)) {
    return verification;
  }
  const expired: Verification = { ...verification, status: "expired" };
  desk.changeProfile(user.externalID, { verification: expired });
  showBadge(desk, user, false);
  return expired;
}

/**
 * Renewal opens 31 days before the end: with 40 days left the answer is 409, with 20 the user may
 * apply. Rejected and expired users may apply again.
 */
function checkApplicant(desk: Desk, user: User): void {
  if (SUSPENDED.includes(user.state) || user.realmRoles.some((role) => role.includes("agent"))) {
    throw new Refusal(403, "This account cannot be verified");
  }
  const held = readVerification(desk, user);
  if (held.status === "pending" || (held.status === "approved" && timeLeft(held) > 31 * DAY_IN_MS)) {
    throw new Refusal(409, "There is nothing to apply for");
  }
}

/**
 * IDs are gathered in a Set, so a photo sent twice counts once: three images with two different
 * IDs give 2 against 3 and are refused. IDs without an upload under this user's name drop out in
 * the same way. The types may come in any order, as "selfie, passport, selfie" sorts into a
 * complete set.
 */
function checkImages(desk: Desk, user: User, images: unknown): void {
  const sent = Array.isArray(images) ? (images as VerificationImageDTO[]) : [];
  const uploaded = new Set(
    sent.map((image) => image?.imageID).filter((id) => desk.store.uploads.get(nameOf(user, id))),
  );
  const types = sent.map((image) => image?.imageType).sort();
  if (!COMPLETE_SETS.includes(types.join()) || uploaded.size !== sent.length) {
    throw new Refusal(400, {
      images: ["Two selfies, and a passport or both sides of an identity card, must be uploaded"],
    });
  }
}

export function verificationRoutes(desk: Desk): Hono {
  const app = new Hono();
  app.get("/api/user/:user/verification", (context) => {
    // The stored reason is held in both languages, so it is taken out and sent in the caller's.
    const { rejectionReason, ...verification } = readVerification(desk, requireOwner(desk, context));
    return context.json<UserVerification>({
      ...verification,
      rejectionReason: rejectionReason && inLanguage(rejectionReason, languageOf(context)),
    });
  });
  app.post("/api/user/:user/verification", async (context) => {
    const user = requireOwner(desk, context);
    const { images } = await readBody(context);
    checkApplicant(desk, user);
    if (desk.sandbox.switches.isOn("refuseVerification")) {
      throw new Refusal(422, "The documents cannot be read");
    }
    checkImages(desk, user, images);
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
    const user = requireOwner(desk, context);
    const body = await readBody(context);
    const fileName = requireText(body, "fileName");
    // The name becomes part of the storage name, so only a lowercase version 4 UUID is accepted.
    if (!UUID.test(fileName) || body.ContentType !== "image/jpeg") {
      throw new Refusal(400, { fileName: ["A JPEG named by a version 4 UUID is expected"] });
    }
    return context.json({
      presignedURL: desk.origin + signedUploadPath(nameOf(user, fileName), "", ADDRESS_LIFE_IN_SECONDS),
    });
  });
  return app;
}

/** Others see the badge on the user and on the user's ads. */
function showBadge({ store }: Desk, user: User, isVerified: boolean): void {
  store.users.put({ ...user, isVerified });
  for (const ad of store.ads.filter(({ userExternalID }) => userExternalID === user.externalID)) {
    const { seller_verified: _, ...extraFields } = ad.extraFields;
    store.ads.put({
      ...ad,
      extraFields: isVerified ? { ...extraFields, seller_verified: "yes" } : extraFields,
    });
  }
}

/**
 * Own keys only, so inherited names such as "toString" are not taken for a verdict, and neither is
 * "pending".
 */
const isVerdict = (status: string): status is keyof typeof VERDICTS => Object.hasOwn(VERDICTS, status);

/** GET /sandbox/verification lists who waits; POST decides: {user, status, rejectionReason, expiresAt}. */
export function reviewerControls(desk: Desk): Hono {
  const { users } = desk.store;
  const app = new Hono();
  // Refusals become responses here, and any other error is passed on.
  app.onError((error) => (error instanceof Refusal ? error.toResponse() : Promise.reject(error)));
  app.get("/sandbox/verification", (context) =>
    context.json(
      users.all().flatMap((user) => {
        const { status, submittedAt } = readVerification(desk, user);
        return status === "pending"
          ? [{ name: user.name, user: user.email ?? user.externalID, submittedAt }]
          : [];
      }),
    ),
  );
  app.post("/sandbox/verification", async (context) => {
    const body = await readBody(context);
    const [wanted, status] = [requireText(body, "user"), requireText(body, "status")];
    const user = existing(users.get(wanted) ?? users.findByEmail(wanted), "The user");
    if (!isVerdict(status)) {
      throw new Refusal(400, `status must be one of ${Object.keys(VERDICTS).join(", ")}`);
    }
    // Without expiresAt, an approval lasts 365 days and an expiry takes effect now.
    const usualExpiry = Date.now() + (status === "approved" ? 365 * DAY_IN_MS : 0);
    const expiry = new Date(body.expiresAt ? String(body.expiresAt) : usualExpiry);
    if (Number.isNaN(expiry.getTime())) {
      throw new Refusal(400, "expiresAt must be a time");
    }
    // The earlier record is spread first to keep submittedAt. A reason is stored only with a
    // rejection, which in turn has no expiry.
    const verification: Verification = {
      ...readVerification(desk, user),
      status,
      expiresAt: status === "rejected" ? null : expiry.toISOString(),
      rejectionReason: status === "rejected" && body.rejectionReason ? String(body.rejectionReason) : null,
    };
    desk.changeProfile(user.externalID, { verification });
    // An approval given with a past expiresAt brings no badge, and the next read turns it into
    // expired.
    showBadge(desk, user, status === "approved" && timeLeft(verification) > 0);
    queuePush(desk.store, {
      userExternalID: user.externalID,
      type: "user_verification",
      text: VERDICTS[status],
      url: `${desk.origin}/myaccount`,
    });
    return context.json(verification);
  });
  return app;
}
