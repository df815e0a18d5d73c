import type { Context } from "hono";
import type { Ad } from "../store/index.ts";
import { midnightOf, readTime } from "../time.ts";
import type { Desk } from "./desk.ts";
import { productOf, virtualStateOf } from "./documents/ads.ts";

const newestFirst = (first: Ad, second: Ad) => second.createdAt - first.createdAt || second.id - first.id;

function matchesText({ title, externalID }: Ad, text: string): boolean {
  const words = text.toLowerCase().split(/\s+/).filter(Boolean);
  const content = [title.en, title.ar].join(" ").toLowerCase();
  return externalID === text.trim() || words.every((word) => content.includes(word));
}

const carries = (ad: Ad, product: string, time: number): boolean =>
  product === "btt"
    ? (ad.activeProducts.auto_refresh_ad?.expiresAt ?? 0) > time
    : product === productOf(ad, time);

/** Reads the filters that lists of ads are asked with; empty values mean any. */
function adFilter(desk: Desk, context: Context, inAnyState: boolean): (ad: Ad) => boolean {
  const one = (name: string) => context.req.query(name)?.trim() || undefined;
  const several = (name: string) => (context.req.queries(name) ?? []).filter(Boolean);
  const { catalogue, now } = desk;
  const time = now();

  const states = inAnyState ? [] : several("states");
  const identifiers = several("ads_external_ids");
  const products = several("product");
  const category = one("category_external_id");
  const location = one("location_external_id");
  const agent = one("agent_external_id");
  const agentCode = one("agent_code");
  const phone = one("phone_number")?.replace(/\D/g, "");
  const text = one("query") ?? one("query_text");
  const from = readTime(one("created_at_gte") ?? "");
  // The app names the first moment of the last day.
  const until = midnightOf(readTime(one("created_at_lte") ?? ""), 1);

  return (ad) =>
    ad.state !== "deleted" &&
    ad.state !== "archived" &&
    (states.length === 0 || states.includes(virtualStateOf(ad, time))) &&
    (identifiers.length === 0 || identifiers.includes(ad.externalID)) &&
    (products.length === 0 || products.some((product) => carries(ad, product, time))) &&
    (category === undefined || catalogue.categories.isWithin(ad.categoryID, category)) &&
    (location === undefined || catalogue.locations.isWithin(ad.locationID, location)) &&
    (agent === undefined || ad.agentExternalID === agent) &&
    (agentCode === undefined || String(ad.extraFields.agent_code ?? "") === agentCode) &&
    (phone === undefined || ad.contactInfo.mobile.replace(/\D/g, "").endsWith(phone)) &&
    (text === undefined || matchesText(ad, text)) &&
    !(ad.createdAt < from) &&
    !(ad.createdAt >= until);
}

/** Ads end with their time, as soon as anybody who looks after them asks. */
function endOverdue({ store, now }: Desk, ads: readonly Ad[]): void {
  for (const { externalID, state, expiresAt } of ads) {
    if (state === "active" && expiresAt > 0 && expiresAt <= now()) {
      store.ads.update(externalID, { state: "expired" });
    }
  }
}

/** The ads of the list that match the request's filters, the newest first. */
export function findAds(desk: Desk, context: Context, ads: readonly Ad[], { inAnyState = false } = {}): Ad[] {
  endOverdue(desk, ads);
  return ads.filter(adFilter(desk, context, inAnyState)).sort(newestFirst);
}

export function countByState({ now }: Desk, ads: readonly Ad[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const ad of ads) {
    if (ad.state !== "deleted") {
      const state = virtualStateOf(ad, now());
      counts[state] = (counts[state] ?? 0) + 1;
    }
  }
  return counts;
}
