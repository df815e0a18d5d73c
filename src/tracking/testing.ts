/*
 * Sets the stage for tracking tests: fixed categories, places, a field and an ad, a store that
 * runs the tracking sagas, and a reader for what the services received. The reports live in one
 * shared list that startTracking empties, so it has to run before the events under test and
 * eventsOf after them. A second start discards the reports of the first.
 */
import { createTestStore } from "src/api/testing";
import type { Category } from "src/domain";
import { createCategory } from "src/domain/testing";
import { serviceReports } from "src/platform/browser/simulation";
import type { ReportingService } from "src/platform/reports/types";
import { ExactFilter, FilterCollection, initialSearchState, ObjectExactFilter } from "src/search/engine";
import { leadTrackingSagas, trackingSagas } from ".";
import type { TrackedAd } from "./types";

/**
 * The known values are spread last and can replace the defaults; 11 and "cars" give the externalID
 * "c11" and the name "CARS".
 */
const category = (id: number, slug: string, known: Partial<Category>) =>
  createCategory(id, slug, { externalID: `c${id}`, name: slug.toUpperCase(), ...known });

/**
 * The parentID has to match the category below that lists this one as its child, as the tree is
 * written down in both directions.
 */
const cars = category(11, "cars", { level: 1, parentID: 1 });
const phones = category(21, "mobile-phones", { level: 1, parentID: 2 });
const categories = [
  category(1, "vehicles", { children: [cars] }),
  category(2, "electronics", { children: [phones] }),
];

/**
 * The level doubles as the id, so two places of the same level would share an id.
 */
const place = (externalID: string, name: string, level: number) => ({
  id: level,
  externalID,
  name,
  slug: name,
  level,
});
const country = place("c1", "Country", 0);
const region = place("r1", "Region", 1);
const city = place("t1", "City", 2);

/**
 * The choice value "7" is the same one that the search filters by and that the car has as its
 * make.
 */
const makeField = {
  id: 1,
  attribute: "make",
  categoryID: 11,
  roles: ["filterable"],
  filterType: "single_choice",
  displayPriority: 1,
  choices: { all: [{ id: 1, value: "7", label: "Toyota", displayPriority: 1 }] },
};

/** A search for cars of one make in a city. */
const search = new FilterCollection()
  .refine(new ObjectExactFilter({ attribute: "category.externalID", value: cars }))
  .refine(
    new ObjectExactFilter({
      attribute: "location.externalID",
      value: { ...city, hierarchy: [country, region, city] },
    }),
  )
  .refine(new ExactFilter({ attribute: "extraFields.make", value: "7" }));

/**
 * Its location ends at the region, one level above the city of the search, so the two give
 * different location parameters.
 */
export const car: TrackedAd = {
  externalID: "ad1",
  title: "A car",
  category: [
    { id: 1, externalID: "c1", level: 0, name: "VEHICLES", slug: "vehicles" },
    { id: 11, externalID: "c11", level: 1, name: "CARS", slug: "cars" },
  ],
  location: [country, region],
  extraFields: { price: 5000, make: "7" },
  formattedExtraFields: [],
  product: "featured",
  photoCount: 3,
  userExternalID: "seller",
  agents: [{ externalID: "a1", userExternalID: "u1", name: "Agent" }],
};

interface TestState {
  isSearching?: boolean;
  user?: Record<string, unknown> | null;
}

/** The tracking on a real store. */
export function startTracking({ isSearching = false, user = null }: TestState = {}) {
  // Emptied in place, because the simulation's array is imported and eventsOf reads the same one.
  serviceReports.length = 0;
  const state: Record<string, unknown> = {
    algolia: {
      ...initialSearchState,
      filters: isSearching ? search.serialize() : initialSearchState.filters,
    },
    categories: { data: categories },
    categoryFields: { data: [makeField] },
    defaultLocation: { data: [{ ...country, hierarchy: [country] }] },
    remoteConfig: { data: {} },
    session: { userProfile: user, completeUserProfile: null },
  };
  // Each reducer returns its fixed value whatever the action, so dispatching cannot change these
  // slices. Another state needs another start with other options.
  const reducers = Object.fromEntries(Object.entries(state).map(([key, value]) => [key, () => value]));
  return createTestStore({ reducers, sagas: [trackingSagas, leadTrackingSagas] });
}

/** What a service received since the start, by event name. */
export const eventsOf = (service: ReportingService): [string | undefined, unknown][] =>
  serviceReports
    .filter((report) => report.service === service && report.action === "event")
    .map(({ name, value }) => [name, value]);
