import type { Place } from "./columns.ts";
import { refuse } from "./errors.ts";

const EARTH_RADIUS = 6_371_008.8;
const METRES: Record<string, number> = { m: 1, km: 1000 };

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres along the earth's surface. */
export function distanceBetween(one: Place, other: Place): number {
  const latitudes = Math.sin(toRadians(other.lat - one.lat) / 2) ** 2;
  const longitudes = Math.sin(toRadians(other.lon - one.lon) / 2) ** 2;
  const share = latitudes + Math.cos(toRadians(one.lat)) * Math.cos(toRadians(other.lat)) * longitudes;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(Math.min(1, share)));
}

export function readDistance(text: unknown): number {
  const [, amount, unit] = /^(\d+(?:\.\d+)?)(m|km)$/.exec(String(text)) ?? [];
  return amount === undefined || unit === undefined
    ? refuse(`failed to parse distance [${text}]`)
    : Number(amount) * (METRES[unit] ?? 1);
}

export function readPlace(value: unknown): Place {
  const { lat, lon } = (value ?? {}) as Partial<Place>;
  if (typeof lat !== "number" || typeof lon !== "number") {
    return refuse("a point must have the numbers lat and lon");
  }
  return Math.abs(lat) <= 90 && Math.abs(lon) <= 180
    ? { lat, lon }
    : refuse(`illegal latitude or longitude [${lat}, ${lon}]`, "query_shard_exception");
}

type Corner = readonly [lon: number, lat: number];

export function readRing(value: unknown): Corner[] {
  const ring = value as Corner[] | undefined;
  const [first] = ring ?? [];
  const last = ring?.at(-1);
  if (!ring || !first || ring.length < 4 || first[0] !== last?.[0] || first[1] !== last[1]) {
    return refuse("a polygon must be closed and have at least 4 points", "illegal_argument_exception");
  }
  return ring;
}

export function isInside(ring: readonly Corner[], { lat, lon }: Place): boolean {
  let inside = false;
  ring.forEach(([lonA, latA], index) => {
    const [lonB, latB] = ring[index === 0 ? ring.length - 1 : index - 1] ?? [lonA, latA];
    if (latA > lat !== latB > lat && lon < ((lonB - lonA) * (lat - latA)) / (latB - latA) + lonA) {
      inside = !inside;
    }
  });
  return inside;
}
