import type { Ad } from "../store/index.ts";
import { DAY } from "../time.ts";
import type { Desk } from "./desk.ts";

/** What happened before the sandbox started: more for older and for promoted ads. */
export function earlier(ad: Ad, now: number) {
  const days = ad.hasSampleAudience ? Math.max(0, (now - ad.createdAt) / DAY) : 0;
  // A promotion trebles the reach while it lasts, and leaves the other days as they were.
  const promotedDays = Math.max(
    0,
    ...Object.values(ad.activeProducts).map(
      ({ appliedAt, expiresAt }) => (Math.min(now, expiresAt) - appliedAt) / DAY,
    ),
  );
  const searchCount = Math.floor((days + 2 * Math.min(days, promotedDays)) * (9 + (ad.id % 17)));
  const viewCount = Math.floor(searchCount / (6 + (ad.id % 5)));
  return {
    searchCount,
    viewCount,
    phoneViewCount: Math.floor(viewCount / 11),
    chatLeadsCount: Math.floor(viewCount / 17),
    favoriteCount: Math.floor(viewCount / 23),
  };
}

/** An agency's leads are on record, and its figures have to agree with them. */
function countLeads({ store }: Desk, ad: Ad) {
  const types = store.leads
    .filter(({ adExternalID }) => adExternalID === ad.externalID)
    .map(({ type }) => type);
  return {
    phoneViewCount: types.filter((type) => type !== "chat" && type !== "email").length,
    chatLeadsCount: types.filter((type) => type === "chat").length,
  };
}

/** How often an ad was shown, opened, asked about and saved. */
export function popularityOf(desk: Desk, ad: Ad) {
  const { store, now } = desk;
  const before = earlier(ad, now());
  const since = (metric: string) => store.ingested.count(ad.externalID, metric);
  const saved = store.profiles.filter(({ favorites }) => favorites.includes(ad.externalID)).length;
  return {
    searchCount: before.searchCount + since("search"),
    viewCount: before.viewCount + since("view"),
    phoneViewCount: before.phoneViewCount + since("phone") + since("sms") + since("whatsapp"),
    chatLeadsCount: before.chatLeadsCount + since("chat"),
    favoriteCount: before.favoriteCount + saved,
    ...(ad.agencyExternalID !== null && countLeads(desk, ad)),
  };
}
