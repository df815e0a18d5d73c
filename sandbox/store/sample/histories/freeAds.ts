import { DAY_IN_MS } from "../../../time.ts";
import type { KnownPerson } from "../people.ts";
import type { Scene } from "./index.ts";

/** Who has no free ad left, and where: a private seller, one with credits, one with packages and an agent. */
const SPENT: readonly [person: KnownPerson, category: string, used: number, daysAgo?: number][] = [
  ["googleAndFacebook", "vehicles", 2],
  ["googleAndFacebook", "jobs", 3],
  ["agencyOwner", "properties", 2],
  ["quotaOwner", "properties", 2],
  ["quotaAgent", "vehicles", 2],
  // The seller waits three more days in one category, and has waited long enough in another.
  ["seller", "services", 10, 26.1],
  ["seller", "pets", 10, 40],
];
const DAYS_AGO = 25.1;

export function spendFreeAds({ tables, known, now }: Scene): void {
  for (const [person, slug, used, daysAgo = DAYS_AGO] of SPENT) {
    const category = tables.categories.find((candidate) => candidate.slug === slug);
    tables.freeAds.put({
      id: `${known[person].externalID}/${category?.externalID}`,
      used,
      firstUsedAt: new Date(now - daysAgo * DAY_IN_MS).toISOString(),
    });
  }
}
