import type { AdLimit } from "src/domain";
import type { Category, User } from "../../store/index.ts";
import { DAY_IN_MS } from "../../time.ts";
import type { Desk } from "../desk.ts";
import type { Language } from "../language.ts";

const DURATION_IN_DAYS = 30;
const USUAL_QUOTA = 10;

/** Free ads within the window, by top-level category. */
const QUOTAS: Record<string, number> = { vehicles: 2, properties: 2, jobs: 3 };

/** Its limit names the sub-categories that it covers, as the backend's finer limits do. */
const LIMITED_BY_LEAVES = "jobs";

const keyOf = (user: User, category: Category) => `${user.externalID}/${category.externalID}`;

/** How many free ads the user has used up in a top-level category. */
export function limitOf(
  { store, catalogue }: Desk,
  user: User,
  category: Category,
  language: Language,
): AdLimit {
  const used = store.freeAds.get(keyOf(user, category));
  const isRunning =
    used !== undefined && Date.parse(used.firstUsedAt) + DURATION_IN_DAYS * DAY_IN_MS > Date.now();
  return {
    category: { id: category.id, externalID: category.externalID, name: category.name[language] },
    conditions:
      category.slug === LIMITED_BY_LEAVES
        ? { category: { in: catalogue.categories.childrenOf(category.id).map(({ id }) => id) } }
        : null,
    quota: QUOTAS[category.slug] ?? USUAL_QUOTA,
    usedQuota: isRunning ? used.used : 0,
    firstUsedAt: isRunning ? used.firstUsedAt : null,
    durationInDays: DURATION_IN_DAYS,
  };
}

export function hasFreeAd(desk: Desk, user: User, categoryID: number): boolean {
  const [top] = desk.catalogue.categories.pathOf(categoryID);
  const limit = top && limitOf(desk, user, top, "en");
  return limit !== undefined && limit.usedQuota < limit.quota;
}

/** Takes one of the user's free ads; false when none is left. */
export function takeFreeAd(desk: Desk, user: User, categoryID: number): boolean {
  const [top] = desk.catalogue.categories.pathOf(categoryID);
  if (top === undefined) {
    return false;
  }
  const { quota, usedQuota, firstUsedAt } = limitOf(desk, user, top, "en");
  if (usedQuota >= quota) {
    return false;
  }
  desk.store.freeAds.put({
    id: keyOf(user, top),
    used: usedQuota + 1,
    firstUsedAt: firstUsedAt ?? new Date().toISOString(),
  });
  return true;
}
