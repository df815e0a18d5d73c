import { readLocations } from "src/api";
import { computeIndexName, ErrorTracker, getI18n, select } from "src/core";
import type { Location } from "src/domain";
import { createLocationHierarchyFacetingConfig } from "src/filters/facets";
import {
  ExactFilter,
  type FacetCount,
  FilterCollection,
  MAX_RESULT_WINDOW,
  requireSearchBackend,
  SearchJob,
  SearchRequestOrder,
  SearchRequestSortType,
  SearchService,
  selectAskedFilters,
} from "src/search/engine";
import { call, type SagaGenerator } from "typed-redux-saga";
import type { LocationRow } from "../types";

const createSearchJobForLocation = (indexName: string, parent: Location) =>
  new SearchJob(
    indexName,
    new FilterCollection().refineMultiple([
      new ExactFilter({ attribute: "hierarchy.id", value: parent.id }),
      new ExactFilter({ attribute: "level", value: parent.level + 1 }),
    ]),
    {
      exhaustiveNbHits: false,
      hitsPerPage: MAX_RESULT_WINDOW,
      sort: {
        type: SearchRequestSortType.ATTRIBUTES,
        key: "alphabetical",
        attributes: [{ name: "name", order: SearchRequestOrder.ASC }],
      },
    },
  );

const createLocationFacetingSearchJob = (indexName: string, parent: Location, filters: FilterCollection) =>
  new SearchJob(indexName, filters, {
    exhaustiveNbHits: false,
    hitsPerPage: 1,
    maxValuesPerFacet: 20,
    facets: createLocationHierarchyFacetingConfig([parent]),
  });

export const transformLocationNodeToAllOption = (location: Location): LocationRow => ({
  ...location,
  isSeeAllOption: true,
  count: 0,
});

const addFacetsCountToLocations = (
  locations: readonly Location[],
  counts: readonly FacetCount[] = [],
): LocationRow[] =>
  locations.map((location) => ({
    ...location,
    count: counts.find(({ key }) => key === location.externalID)?.count ?? 0,
  }));

interface ChildrenRequest {
  parentLocation: Location;
  /** Counts the ads of the current search in each child. */
  shouldFetchFacets: boolean;
  includeParentLocation: boolean;
}

/** The children by name. A failure is reported and finds none. */
export function* fetchLocationByParent({
  parentLocation: parent,
  shouldFetchFacets,
  includeParentLocation,
}: ChildrenRequest): SagaGenerator<LocationRow[]> {
  try {
    const backend = yield* select(requireSearchBackend);
    const { locations, ads } = computeIndexName(getI18n().language);
    const jobs = [createSearchJobForLocation(locations, parent)];
    if (shouldFetchFacets) {
      jobs.push(createLocationFacetingSearchJob(ads, parent, yield* select(selectAskedFilters)));
    }
    const [found, counted] = yield* call(() => new SearchService({ backend }).fetchJobs(jobs));
    const counts = counted?.facets?.[`location.lvl${parent.level + 1}`];
    const children = addFacetsCountToLocations(readLocations(found?.hits ?? []), counts);
    return includeParentLocation ? [transformLocationNodeToAllOption(parent), ...children] : children;
  } catch (error) {
    ErrorTracker.captureException(error);
    return [];
  }
}
