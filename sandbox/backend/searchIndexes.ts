/*
 * Turns the store's records into search documents, once in bulk and then change by change. At the
 * start the ads index is filled with live ads, and each language gets an index of places and one
 * of frequent queries counted from those ads. After that only the ads index follows the store:
 * changes of ads and agencies put or remove documents, while a disabled user's ads are changed in
 * the store and reach the index through the watch on ads.
 */
import { SearchIndexes } from "../search/index.ts";
import type { Ad } from "../store/index.ts";
import type { Desk } from "./desk.ts";
import { liteAdDocument } from "./documents/ads.ts";
import { locationDocument } from "./documents/catalogue.ts";
import type { Language } from "./language.ts";
import { searchPhrase } from "./phrases.ts";

const LANGUAGES: Language[] = ["en", "ar"];
const MOST_QUERIES_OF_A_CATEGORY = 12;

/**
 * An expiresAt of 0 means that the ad does not expire. Otherwise the end is exclusive: with
 * expiresAt 100 an ad is live at 99 and no longer at 100.
 */
export const isLive = (desk: Desk, { state, expiresAt }: Ad) =>
  state === "active" && (expiresAt === 0 || expiresAt > desk.now());

/** What people type: how goods and categories are called, most ads first. */
function* frequentQueries(desk: Desk, language: Language) {
  const { categories } = desk.catalogue;
  const toPath = (categoryID: number) =>
    categories.pathOf(categoryID).map(({ id, externalID, name, slug, level }) => ({
      id,
      externalID,
      name: name[language],
      slug,
      level,
    }));
  // Category ID to phrase to number of occurrences; a phrase is ranked within its own category.
  const counts = new Map<number, Map<string, number>>();
  const countIn = (categoryID: number, phrase: string) => {
    const phrases = counts.get(categoryID) ?? new Map<string, number>();
    counts.set(categoryID, phrases.set(phrase, (phrases.get(phrase) ?? 0) + 1));
  };
  for (const ad of desk.store.ads.all().filter((candidate) => isLive(desk, candidate))) {
    countIn(ad.categoryID, searchPhrase(ad.title, language));
    countIn(ad.categoryID, categories.pathOf(ad.categoryID).at(-1)?.name[language].toLowerCase() ?? "");
    // The lookbehind wants no letter right before the word, so "iPhone 13" counts as "iphone" but
    // "myiPhone" does not. Without the g flag match stops at the first hit, so an ad adds at most
    // one here.
    const [famous] = ad.title[language].match(/(?<!\p{L})(iphone|آيفون)/iu) ?? [];
    if (famous !== undefined) {
      countIn(ad.categoryID, famous.toLowerCase());
    }
  }
  // Runs on across categories, so that no two queries of an index share an ID; the two fixed ones
  // at the end continue from it.
  let id = 0;
  for (const [categoryID, phrases] of counts) {
    // The sort is stable, so phrases with equal counts stay in the order in which they were first
    // met.
    const most = [...phrases].sort(([, first], [, second]) => second - first);
    for (const [input, adCount] of most.slice(0, MOST_QUERIES_OF_A_CATEGORY)) {
      id += 1;
      yield { id, query: { input }, category: toPath(categoryID), adCount };
    }
  }
  // An index of what people typed also holds markup, and categories that have been closed since.
  const closed = { id: 9999, externalID: "9999", name: "Coffee Corners", slug: "coffee-corners", level: 0 };
  yield { id: id + 1, query: { input: "coffee table" }, category: [closed], adCount: 1 };
  yield { id: id + 2, query: { input: "baby <bed>" }, adCount: 1 };
}

function* liveAds(desk: Desk) {
  for (const ad of desk.store.ads.all()) {
    if (isLive(desk, ad)) {
      yield liteAdDocument(desk, ad);
    }
  }
}

function* places(desk: Desk, language: Language) {
  const otherLanguage = language === "en" ? "ar" : "en";
  for (const place of desk.store.locations.all()) {
    const path = desk.catalogue.locations.pathOf(place.id);
    yield {
      ...locationDocument(desk, place, language),
      otherNames: path.map(({ name }) => name[otherLanguage]),
    };
  }
}

/** Fills the search cluster and keeps its ads as the backend has them. */
export function publishDocuments(desk: Desk): void {
  const { search } = desk.sandbox;
  const { ads, users, agencies } = desk.store;
  const index = search.index(SearchIndexes.ADS);
  index.fill(liveAds(desk));
  for (const language of LANGUAGES) {
    search.index(SearchIndexes.LOCATIONS[language]).fill(places(desk, language));
    search.index(SearchIndexes.QUERIES[language]).fill(frequentQueries(desk, language));
  }

  // Called for any change, so it decides afresh: a live ad is written anew, another is taken out,
  // and an ID without a record is passed over.
  const publish = (ad: Ad | undefined) => {
    if (ad !== undefined) {
      isLive(desk, ad) ? index.put(liteAdDocument(desk, ad)) : index.remove(ad.id);
    }
  };
  ads.watch((externalID) => publish(ads.get(externalID)));
  agencies.watch((externalID) => {
    ads.filter(({ agencyExternalID }) => agencyExternalID === externalID).forEach(publish);
  });
  users.watch((externalID) => {
    const user = users.get(externalID);
    if (user?.disabled) {
      for (const ad of ads.filter(
        ({ userExternalID, state }) => userExternalID === externalID && state === "active",
      )) {
        // The index is not touched here, because this update triggers the watch on ads, which
        // removes the document. Enabling the user again does not bring the ads back.
        ads.update(ad.externalID, { state: "inactive" });
      }
    }
  });
}
