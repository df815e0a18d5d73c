interface Prioritized {
  displayPriority: number | null;
}
interface Labelled {
  label: string;
}

/** By UTF-16 code units, the same on every device. */
const compareTexts = (first: string, second: string): number =>
  first < second ? -1 : first > second ? 1 : 0;

export const displayPriorityComparator = (first: Prioritized, second: Prioritized): number =>
  (first.displayPriority ?? 0) - (second.displayPriority ?? 0);

export const orderComparator = (first: { order: number }, second: { order: number }): number =>
  first.order - second.order;

interface Grouped extends Prioritized {
  groupIndex: number;
}

export const groupPriorityComparatorWithDisplayFallback = (first: Grouped, second: Grouped): number =>
  first.groupIndex - second.groupIndex || displayPriorityComparator(first, second);

export const alphabeticalPriorityComparator = (first: Labelled, second: Labelled): number =>
  compareTexts(first.label, second.label);

export const displayPriorityComparatorWithAlphabeticalFallback = (
  first: Prioritized & Labelled,
  second: Prioritized & Labelled,
): number => displayPriorityComparator(first, second) || alphabeticalPriorityComparator(first, second);

export const reversedDisplayPriorityComparatorWithAlphabeticalFallback = (
  first: Prioritized & Labelled,
  second: Prioritized & Labelled,
): number => displayPriorityComparator(second, first) || alphabeticalPriorityComparator(first, second);

interface Counted extends Prioritized {
  statistics?: { activeCount?: number | null } | null;
}

/** Most active ads first. A record without a count is placed by its priority. */
export function activeCountComparatorWithDisplayPriorityFallback(first: Counted, second: Counted): number {
  const [firstCount, secondCount] = [first.statistics?.activeCount, second.statistics?.activeCount];
  return firstCount == null || secondCount == null
    ? displayPriorityComparator(first, second)
    : secondCount - firstCount;
}

interface Expiring {
  id: number;
  expiresAt: string | number | Date;
}

/** The latest expiry first. */
export function expiredAtComparator(first: Expiring, second: Expiring): number {
  const difference = new Date(second.expiresAt).getTime() - new Date(first.expiresAt).getTime();
  return difference || first.id - second.id;
}

export const nameComparator = (first: { name: string }, second: { name: string }): number =>
  compareTexts(first.name.toUpperCase(), second.name.toUpperCase());

interface WithActiveAds {
  adsCountByState?: { active?: number | null } | null;
}

export const activeAdsComparator = (first: WithActiveAds, second: WithActiveAds): number =>
  (second.adsCountByState?.active ?? 0) - (first.adsCountByState?.active ?? 0);

export const totalAdsComparator = (first: { totalAds: number }, second: { totalAds: number }): number =>
  second.totalAds - first.totalAds;
