/*
 * Gives components the feed, the promoted sections joined with their place and category, and a
 * record of which self-loading sections have results.
 */
import { useCallback, useState } from "react";
import { usePromotedSections } from "src/api/settings";
import { selectCategoriesAsDictByExternalID } from "src/categories/selectors";
import { useI18n, useSelector } from "src/core";
import { selectPromotedLocations } from "src/locations/selectors";
import { selectFeed } from "./selectors";

export const useFeed = () => useSelector(selectFeed);

export const SectionType = { NORMAL: "normal", POPULAR: "popular" } as const;
/**
 * A kind and an identifier in one string, such as "popular-12", so equal identifiers of different
 * kinds do not collide.
 */
type SectionKey = `${(typeof SectionType)[keyof typeof SectionType]}-${string}`;

/** The edition's promoted sections whose place and category are known. */
export function usePromotedSectionsConfig() {
  const i18n = useI18n();
  const locations = useSelector(selectPromotedLocations);
  const categories = useSelector(selectCategoriesAsDictByExternalID);
  // Returning an empty array from flatMap drops a section, so filtering and mapping happen in one
  // pass.
  return usePromotedSections().flatMap((section) => {
    const location = locations.find(({ slug }) => slug === section.locationSlug);
    const category = categories[section.categoryExternalID];
    return location && category ? [{ location, category, title: section.displayName(i18n) }] : [];
  });
}

/** For sections that load by themselves. One that has not reported yet counts as empty. */
export function useOnResultsLoaded() {
  const [filled, setFilled] = useState<Readonly<Record<SectionKey, boolean>>>({});
  // Updates from the former state, so reports that arrive together do not erase each other, and
  // the callback can stay the same across renders.
  const onResultsLoaded = useCallback(
    (key: SectionKey, hasResults: boolean) => setFilled((known) => ({ ...known, [key]: hasResults })),
    [],
  );
  // One filled section is enough. A later report of false for the same key takes its mark away
  // again.
  return { onResultsLoaded, hasSections: Object.values(filled).includes(true) };
}
