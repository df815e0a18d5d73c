/*
 * Closes an ad on its owner's request, with the reason becoming the ad's new state. The body is
 * read first, then ownership, reason, current state and, for a sale, its details are checked, and
 * a single update writes everything. Nothing waits after the body is read, so the state that was
 * checked is the state that is replaced.
 */
import type { Context } from "hono";
import type { Ad } from "../store/index.ts";
import { readBody, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { notFound, Refusal } from "./refusal.ts";
import { requireOwnAd } from "./session.ts";

/** The states that each reason cannot close. */
const REFUSED_FROM = {
  inactive: (state) => state !== "active",
  sold: (state) => ["sold", "rejected", "soft_rejected"].includes(state),
  deleted: () => false,
} satisfies Record<string, (state: Ad["state"]) => boolean>;

/**
 * Looks at own keys only, so a text such as "toString", which every object inherits, is not taken
 * for a reason.
 */
const isReason = (text: string): text is keyof typeof REFUSED_FROM => Object.hasOwn(REFUSED_FROM, text);

function readSale({ store }: Desk, body: Record<string, unknown>): Ad["sale"] {
  // An empty or absent buyer becomes null, so a sale may be recorded without one; a buyer who is
  // named has to exist.
  const buyerUserExternalID = textIn(body, "buyerUserExternalID") || null;
  const soldType = textIn(body, "soldType");
  if (buyerUserExternalID !== null && !store.users.get(buyerUserExternalID)) {
    throw new Refusal(400, { buyerUserExternalID: ["There is no such user"] });
  }
  if (soldType !== "inside" && soldType !== "outside") {
    throw new Refusal(400, { soldType: ["One of inside, outside is expected"] });
  }
  return { buyerUserExternalID, soldType, soldInfo: textIn(body, "soldInfo") };
}

/** Ended promotions stay on record: what they brought still counts. */
function endProducts({ activeProducts }: Ad, now: number): Ad["activeProducts"] {
  // The earlier time wins: at 100, a period ending at 200 is cut to 100, while one that ended at
  // 50 keeps 50.
  const ended = Object.entries(activeProducts).map(([type, period]) => [
    type,
    { ...period, expiresAt: Math.min(period.expiresAt, now) },
  ]);
  return Object.fromEntries(ended);
}

/** Deactivates or deletes an ad, or marks it as sold. Its paid products end with it. */
export async function closeAd(desk: Desk, context: Context): Promise<Response> {
  const body = await readBody(context);
  const { ad } = requireOwnAd(desk, context);
  const reason = textIn(body, "reason");
  if (!isReason(reason)) {
    throw new Refusal(400, { reason: [`One of ${Object.keys(REFUSED_FROM).join(", ")} is expected`] });
  }
  // Needed apart from the table below, which would let a deleted ad be deleted again.
  if (ad.state === "deleted") {
    throw notFound("The ad");
  }
  if (REFUSED_FROM[reason](ad.state)) {
    throw new Refusal(409, `An ad that is ${ad.state} cannot become ${reason}`);
  }
  const sale = reason === "sold" ? readSale(desk, body) : undefined;
  const now = desk.now();
  desk.store.ads.update(ad.externalID, {
    state: reason,
    stateMessage: null,
    activeProducts: endProducts(ad, now),
    updatedAt: now,
    sale,
  });
  return context.body(null, 204);
}
