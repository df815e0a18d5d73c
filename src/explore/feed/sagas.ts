/*
 * Loads the feed with one set of filters per section and tracks the ads it brought. The promoted
 * sections go first with their own places, followed by the popular categories at the chosen place.
 * A load may begin before the home page exists; its task then waits in a module variable until
 * fetchFeed takes it. Only fetchFeed tracks, so an early load counts nothing until then.
 */
import type { Task } from "redux-saga";
import { createElasticSearchFetchResourceSaga, type FetchResourceAction, ResourceFetchReason } from "src/api";
import type { PromotedSection } from "src/api/settings";
import { selectCategoryByExternalID, selectPopularCategories } from "src/categories/selectors";
import { FilterValues, i18n, Resource, readEach, SagaContextKeys, select, watchLeading } from "src/core";
import { type Category, type LiteAdDocument, type Location, transformLiteAd } from "src/domain";
import { selectDefaultLocation, selectPromotedLocations } from "src/locations/selectors";
import { FilterCollection, getFilterCollection, ObjectExactFilter, PageFilter } from "src/search/engine";
import { trackAdImpressions, trackFeedSaga } from "src/tracking";
import { call, delay, fork, getContext, put, race, type SagaGenerator, spawn, take } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import type { FeedSection } from "../types";
import { FEWEST_ADS_IN_SECTION } from "./constants";
import { FeedActions } from "./reducer";

type SectionSubject = Pick<FeedSection, "category" | "location">;
type SectionAnswer = SectionSubject & { hits: readonly LiteAdDocument[] };

function* getPromotedSections(): SagaGenerator<readonly PromotedSection[]> {
  const settings = yield* getContext<{ promotedSections?: readonly PromotedSection[] }>(
    SagaContextKeys.SETTINGS,
  );
  // An edition without promoted sections gives an empty list, and the feed then consists of
  // popular categories only.
  return settings.promotedSections ?? [];
}

function* transformFeed(answers: readonly SectionAnswer[]): SagaGenerator<readonly FeedSection[]> {
  const promoted = yield* getPromotedSections();
  // A promoted section must match in both place and category to lend its name. The same category
  // at another place falls back to its own name.
  const titleOf = ({ category, location }: SectionSubject) =>
    promoted
      .find(
        (section) =>
          section.locationSlug === location?.slug && section.categoryExternalID === category.externalID,
      )
      ?.displayName(i18n) ?? category.displayName;
  // Two hits are enough to stay and one is not. The check comes before the transformation, so no
  // documents are read for a section that drops out.
  return answers
    .filter(({ hits }) => hits.length >= FEWEST_ADS_IN_SECTION)
    .map((answer) => ({
      ...answer,
      hits: readEach(answer.hits, transformLiteAd),
      sectionTitle: titleOf(answer),
    }));
}

const fetchFeedSaga = createElasticSearchFetchResourceSaga(Resource.FEED, FeedActions, {
  transformer: transformFeed,
});

function buildFilterCollection(category: Category, location: Location | null | undefined) {
  const filters = new FilterCollection();
  // Without a place no location filter is set, and the section is not bound to one.
  if (location) {
    filters.refine(new ObjectExactFilter({ attribute: FilterValues.location, value: location }));
  }
  filters.refine(new ObjectExactFilter({ attribute: FilterValues.category, value: category }));
  filters.refine(new PageFilter({ value: 1 }));
  return filters.serialize();
}

/** Leaves out the sections whose place or category is unknown. */
function* buildPromotedCollections() {
  const locations = yield* select(selectPromotedLocations);
  const collections = [];
  for (const { locationSlug, categoryExternalID } of yield* getPromotedSections()) {
    const location = locations.find(({ slug }) => slug === locationSlug);
    const category = yield* select(selectCategoryByExternalID, categoryExternalID);
    if (location && category) {
      collections.push(buildFilterCollection(category, location));
    }
  }
  return collections;
}

function* selectPlace() {
  const filters = yield* select(getFilterCollection);
  // A filter that is null or unset gives way to the default location.
  return (
    filters.getFilterValue<Location | null>(FilterValues.location) ?? (yield* select(selectDefaultLocation))
  );
}

type Sections = readonly FeedSection[] | null;

/** Yields nothing when the load is skipped, fails or is overtaken by a newer one. */
function* loadSections(reason: FetchResourceAction["reason"]): SagaGenerator<Sections> {
  const location = yield* selectPlace();
  const popular = yield* select(selectPopularCategories);
  // The order matters: promoted sections must precede the popular ones to stand at the top of the
  // page.
  const filterCollections = [
    ...(yield* buildPromotedCollections()),
    ...popular.map((category) => buildFilterCollection(category, location)),
  ];
  return yield* call(fetchFeedSaga, { type: FeedActions.FETCH, reason, params: { filterCollections } });
}

/** Asked for before the home page was there to show it. */
let early: Task<Sections> | null = null;

/** Milliseconds. Drawing the home page twice takes a slow phone longer than this. */
const PATIENCE_WITH_FEED = 200;

/**
 * Asks for the feed while the app still starts, and gives it a moment to arrive: the home page then opens with it. Its ads
 * count as seen only once that page is open.
 */
export function* fetchFeedEarly(): SagaGenerator<void> {
  // Spawned and not forked, so the load outlives this saga: when the patience runs out, it simply
  // goes on.
  early = yield* spawn(loadSections, ResourceFetchReason.FOREGROUND_REFRESH);
  // Ends at the first of three events: the feed is set, its fetch fails, or 200 milliseconds pass.
  yield* race([take([FeedActions.SET, FeedActions.SET_FETCH_ERROR]), delay(PATIENCE_WITH_FEED)]);
}

function* takeEarlySections(): SagaGenerator<Sections> {
  const load = early;
  // Cleared before the wait, so that a second caller finds null and the same ads are not counted
  // twice.
  early = null;
  // Waits for the task if it is still running; if it has ended, its result is there at once.
  return load && (yield* call((): Promise<Sections> => load.toPromise()));
}

/** Tracks what it brought. */
export function* fetchFeed({ reason }: FetchResourceAction): SagaGenerator<void> {
  // Waits for the early load before a new one is asked for, so the two do not run side by side.
  const earlySections = yield* call(takeEarlySections);
  // A new result takes precedence. When the new load is skipped because the feed is already there,
  // the early sections are counted instead; with neither, nothing is tracked.
  const sections = (yield* loadSections(reason)) ?? earlySections;
  if (sections) {
    // One ID goes to both calls below, so that the impressions and the feed event can be matched.
    const eventID = createUUID();
    const ads = sections.flatMap(({ hits }) => hits);
    yield* put(trackAdImpressions(ads, eventID));
    // A fork stays attached to its parent, so fetchFeed does not count as finished until this
    // tracking has ended.
    yield* fork(trackFeedSaga, ads, { location: yield* selectPlace() }, eventID);
  }
}

export function* feedSagas(): SagaGenerator<void> {
  yield* watchLeading(FeedActions.FETCH, fetchFeed);
}
