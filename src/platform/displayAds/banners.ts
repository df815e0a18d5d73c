import { recordEvent, requestCreative } from "./adServer.ts";
import type { BannerRequest, Creative } from "./types.ts";

const KEPT_BANNERS = 50;

const kept = new Map<string, Promise<Creative>>();
const counted = new WeakSet<Creative>();

/** Loads once for each key, also when it is asked again before the answer; a failure is not kept. */
export function loadBanner(
  cacheKey: string,
  { adUnitID, targeting, ...request }: BannerRequest,
): Promise<Creative> {
  const known = kept.get(cacheKey);
  if (known) {
    return known;
  }
  const banner = requestCreative({ kind: "banner", unit: adUnitID, ...request }, targeting);
  kept.set(cacheKey, banner);
  banner.catch(() => kept.get(cacheKey) === banner && kept.delete(cacheKey));
  const [oldest] = kept.keys();
  if (kept.size > KEPT_BANNERS && oldest !== undefined) {
    kept.delete(oldest);
  }
  return banner;
}

/** A banner that is shown again counts once. */
export function recordBannerImpression(banner: Creative): void {
  if (!counted.has(banner)) {
    counted.add(banner);
    recordEvent(banner, "impression");
  }
}

export const flushBanners = (): void => kept.clear();
