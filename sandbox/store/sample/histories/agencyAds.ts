/*
 * Gives the known agent's agency a wide range of ads. The agency's existing ads are listed from
 * newest to oldest, and chosen ones are changed in place to cover expiry, boosts and missing
 * agents. After that the ads in hidden states are posted in the agent's name, and one credit use
 * is pointed at an ad without photos. Times here are in seconds, converted once from the scene's
 * milliseconds.
 */
import { DAY } from "../../../time.ts";
import type { Ad } from "../../types.ts";
import type { Scene } from "./index.ts";
import { type OwnAd, postAds } from "./ownAds.ts";

const HOUR = 3600;
/** Works for another agency by now. */
const AGENT_WHO_LEFT = "50401";

/** One ad in each state that buyers do not see. */
function offlineAds(now: number): OwnAd[] {
  // The ad is `age` days old and was last updated a day after it was created, unless `changes`
  // says otherwise. `more` is spread last and can replace whole settings, as the sold car does
  // with its category and its empty `extraFields`.
  const home = (age: number, changes: Partial<Ad>, more?: Partial<OwnAd>): OwnAd => ({
    category: "apartments-villas-for-sale",
    place: "hamra",
    extraFields: { agent_code: "42358" },
    changes: { createdAt: now - age * DAY, updatedAt: now - (age - 1) * DAY, ...changes },
    ...more,
  });
  return [
    home(2, { state: "limited" }),
    home(5, { state: "pending" }, { photoCount: 0 }),
    home(9, { state: "soft_rejected" }),
    home(11, { state: "pending" }, { product: "featured" }),
    home(14, { state: "pending" }, { product: "elite" }),
    home(15, { state: "rejected" }),
    home(18, { state: "inactive" }),
    home(20, { state: "sold" }, { category: "cars-for-sale", extraFields: {} }),
    home(63, { state: "expired", expiresAt: now - 3 * DAY }),
    home(100, { state: "expired", expiresAt: now - 40 * DAY }),
  ];
}

/** What a live ad can be besides, laid over ads that are there already. */
function varyLiveAds({ tables }: Scene, live: readonly Ad[], now: number): void {
  const boost = { auto_refresh_ad: { appliedAt: now - 2 * DAY, expiresAt: now + 12 * DAY } };
  // Ads without any active product take most of the variations, so a paid ad is not altered by
  // accident.
  const plain = live.filter(({ activeProducts }) => Object.keys(activeProducts).length === 0);
  const featured = live.find(({ activeProducts }) => activeProducts.featured_ad);
  const elite = live.findLast(({ activeProducts }) => activeProducts.elite_ad);
  // Five variations take plain ads from the newest end and three from the oldest, so it needs
  // eight plain ads to keep them apart; with fewer, one ad would be given two of them. The
  // featured ad keeps its products and gains the boost, while the elite ad's products are replaced
  // by a single one that ends in 20 hours.
  const variations: [Ad | undefined, Partial<Ad>][] = [
    [plain[0], { expiresAt: now + 5.5 * DAY }],
    [plain[1], { activeProducts: boost }],
    [plain[2], { updatedAt: now - HOUR }],
    [plain[3], { expiresAt: now + 6.5 * DAY }],
    [plain[4], { expiresAt: 0 }],
    [plain.at(-3), { extraFields: { ...plain.at(-3)?.extraFields, price_type: "free", price: 0 } }],
    [plain.at(-2), { agentExternalID: AGENT_WHO_LEFT }],
    [plain.at(-1), { agentExternalID: null }],
    [featured, { activeProducts: { ...featured?.activeProducts, ...boost } }],
    [elite, { activeProducts: { elite_ad: { appliedAt: now - 6 * DAY, expiresAt: now + 20 * HOUR } } }],
  ];
  for (const [ad, changes] of variations) {
    tables.ads.update(ad?.externalID ?? "", changes);
  }
}

/** Gives the known agent's agency ads in every state. */
export function fillAgencyAds(scene: Scene): void {
  const { tables, known } = scene;
  const now = Math.floor(scene.now / 1000);
  const agent = tables.agents.find(({ userExternalID }) => userExternalID === known.agencyAgent.externalID);
  if (agent === undefined) {
    throw new Error("The known agent works for no agency");
  }
  const { agencyExternalID, externalID: agentExternalID } = agent;
  // Filters by agency alone, not by state. It has to be read before `postAds` runs, or the offline
  // ads would be counted among the live ones and varied as well.
  const live = tables.ads
    .filter((ad) => ad.agencyExternalID === agencyExternalID)
    .sort((first, second) => second.createdAt - first.createdAt);
  varyLiveAds(scene, live, now);
  postAds(scene, { user: known.agencyAgent, agencyExternalID, agentExternalID }, offlineAds(now));

  // One entry of the credits' log tells of an ad without a photo.
  const bare = tables.ads.find((ad) => ad.agentExternalID === agentExternalID && ad.photos.length === 0);
  // The ad without photos is looked for after posting, since the pending one with `photoCount` 0
  // is meant to be found. Without such an ad, or without a credit use by this agent, the log stays
  // as it is.
  const use = tables.creditUses.find(({ spender }) => spender.externalID === agentExternalID);
  if (bare && use) {
    tables.creditUses.update(use.id, { adExternalID: bare.externalID });
  }
}
