import { BRANDING, computeIndexName, FilterValues, Resource } from "src/core";
import type { LiteAdDocument, Location } from "src/domain";
import {
  ExactFilter,
  type FacetCount,
  FilterCollection,
  FilterKeys,
  NotTogetherFilter,
  QueryFilter,
  RefinementFilter,
  type SearchBackend,
  SearchJob,
  SearchRequestFacetType,
  SearchRequestOrder,
  SearchRequestSortType,
  SearchService,
  type SearchSettings,
  type SerializedFilterCollection,
} from "src/search/engine";
import { ResourceAPI, readList } from "../http";
import { location } from "../records";

type Filters = FilterCollection | SerializedFilterCollection;

export interface RelatedAdsRequest {
  filters: Filters;
  settings?: Partial<SearchSettings>;
}

/** Some ads of a category and place on the home page. */
export interface FeedSection {
  hits: LiteAdDocument[];
  category: unknown;
  location: unknown;
}

/** The places among the hits of the locations index. */
export const readLocations = (hits: unknown): Location[] => readList(hits, location);

const LOCATIONS_BY_NAME: Partial<SearchSettings> = {
  exhaustiveNbHits: false,
  hitsPerPage: 50,
  sort: {
    type: SearchRequestSortType.ATTRIBUTES,
    key: "alphabetical",
    attributes: [{ name: "name", order: SearchRequestOrder.ASC }],
  },
};

const FEED_SECTION: Partial<SearchSettings> = {
  sort: {
    type: SearchRequestSortType.ATTRIBUTES,
    key: "paid_first",
    attributes: [{ name: "productScore", order: SearchRequestOrder.DESC }],
  },
  hitsPerPage: 4,
};

/** The names of the categories below the top one. */
const KIND = "kind";
const PLACE = "place";
const KIND_AND_PLACE = "kind_and_place";
/** What an ad is and of which kind, without what comes with it. */
const SUBJECT = "subject";
const SUBJECT_AND_PLACE = "subject_and_place";

const toCollection = (filters: Filters) =>
  filters instanceof FilterCollection ? filters : new FilterCollection(filters);

/** Serves the resources that are read from the search cluster; without a back-end it has none. */
export class ElasticSearchAPI extends ResourceAPI {
  backend: SearchBackend | null = null;

  setBackend(backend: SearchBackend | null): void {
    this.backend = backend;
  }

  async resource(key: string, params?: unknown): Promise<unknown> {
    switch (key) {
      case Resource.POPULAR_LOCATIONS:
        return this.fetchPopularLocations();
      case Resource.DEFAULT_LOCATION:
        return this.fetchDefaultLocation();
      case Resource.PROMOTED_LOCATIONS:
        return this.fetchPromotedLocations(params as { locationSlugs: readonly string[] });
      case Resource.RELATED_ADS:
        return this.fetchRelatedAds(params as readonly RelatedAdsRequest[]);
      case Resource.FEED:
        return this.fetchFeed(params ?? {});
      case Resource.CATEGORY_FACETS:
        return this.fetchCategoryFacets(params as { filters: Filters });
      default:
        return null;
    }
  }

  async createResource(): Promise<null> {
    return null;
  }

  fetchPopularLocations(): Promise<Location[]> {
    return this.fetchLocations(
      new ExactFilter({ attribute: "level", value: BRANDING.popularLocationsLevel }),
      LOCATIONS_BY_NAME,
    );
  }

  fetchDefaultLocation(): Promise<Location[]> {
    return this.fetchLocations(
      new ExactFilter({ attribute: "externalID", value: BRANDING.defaultLocationExternalID }),
      { exhaustiveNbHits: false, hitsPerPage: 1 },
    );
  }

  async fetchPromotedLocations({ locationSlugs }: { locationSlugs: readonly string[] }): Promise<Location[]> {
    return locationSlugs.length > 0
      ? this.fetchLocations(
          new RefinementFilter({ attribute: "slug", value: locationSlugs }),
          LOCATIONS_BY_NAME,
        )
      : [];
  }

  /** One list of ads for each request. */
  async fetchRelatedAds(requests: readonly RelatedAdsRequest[]): Promise<LiteAdDocument[][]> {
    const results = await this.fetchAll(
      requests.map(({ filters, settings }) => this.createAdsJob(toCollection(filters), settings)),
    );
    return results.map(({ hits }) => hits as unknown as LiteAdDocument[]);
  }

  async fetchFeed({
    filterCollections = [],
  }: {
    filterCollections?: readonly Filters[];
  }): Promise<FeedSection[]> {
    const collections = filterCollections.map(toCollection);
    const results = await this.fetchAll(
      collections.map((filters) =>
        this.createAdsJob(filters, { ...FEED_SECTION, randomSeed: Math.random() }),
      ),
    );
    return results.map(({ hits }, index) => ({
      hits: hits as unknown as LiteAdDocument[],
      category: collections[index]?.getFilterValue(FilterValues.category),
      location: collections[index]?.getFilterValue(FilterValues.location),
    }));
  }

  /**
   * How many ads each category has. First come those that a text names, then those with the most ads that are about it, then
   * the same for a text that names a place, too. Ads that only mention it decide where none is about it, and similar words
   * where none has the very ones.
   */
  async fetchCategoryFacets({ filters }: { filters: Filters }): Promise<readonly FacetCount[]> {
    const found = toCollection(filters);
    const text = found.getFilter(FilterKeys.QUERY);
    const { value, fuzzy } = text instanceof QueryFilter ? text : {};
    const isPlace = new QueryFilter({ value, fields: [PLACE] }).serialize();
    // A place alone names no kind: tyres are not what is sold in Tyre.
    const isNoPlace = new NotTogetherFilter({ attribute: PLACE, value: [isPlace] });
    const searches = [
      [new QueryFilter({ value, fields: [KIND] })],
      [new QueryFilter({ value, fields: [SUBJECT] })],
      [new QueryFilter({ value, fields: [KIND_AND_PLACE] }), isNoPlace],
      [new QueryFilter({ value, fields: [SUBJECT_AND_PLACE] }), isNoPlace],
      [new QueryFilter({ value })],
      [new QueryFilter({ value, fields: [SUBJECT], fuzzy })],
      [new QueryFilter({ value, fuzzy })],
    ].map((filters) => found.copy().refineMultiple(filters));
    const results = await this.fetchAll(
      searches.map((collection) =>
        this.createAdsJob(collection, {
          exhaustiveNbHits: false,
          hitsPerPage: 1,
          maxValuesPerFacet: 10_000,
          facets: [{ type: SearchRequestFacetType.SIMPLE, attribute: FilterValues.category, filters: [] }],
        }),
      ),
    );
    const counts = results.map(({ facets }) => facets?.[FilterValues.category] ?? []);
    const evidence = counts.map((list) => new Map(list.map(({ value, count }) => [value, count])));
    const compare = (one: FacetCount, other: FacetCount) =>
      evidence.reduce(
        (order, count) => order || (count.get(other.value) ?? 0) - (count.get(one.value) ?? 0),
        0,
      );
    return [...(counts.at(-1) ?? [])].sort(compare);
  }

  async fetchFavorites(adExternalIDs: readonly string[]): Promise<LiteAdDocument[]> {
    if (adExternalIDs.length === 0) {
      return [];
    }
    const filters = new FilterCollection().refine(
      new RefinementFilter({ attribute: "externalID", value: adExternalIDs }),
    );
    const [result] = await this.fetchAll([
      this.createAdsJob(filters, {
        hitsPerPage: adExternalIDs.length,
        attributesToRetrieve: "*",
        exhaustiveNbHits: false,
        ignoreNotEnoughHits: false,
      }),
    ]);
    return (result?.hits ?? []) as unknown as LiteAdDocument[];
  }

  private async fetchLocations(
    filter: ExactFilter | RefinementFilter,
    settings: Partial<SearchSettings>,
  ): Promise<Location[]> {
    const { locations } = computeIndexName(this.options.language);
    const [result] = await this.fetchAll([
      new SearchJob(locations, new FilterCollection().refine(filter), settings),
    ]);
    return readLocations(result?.hits ?? []);
  }

  private createAdsJob(filters: FilterCollection, settings: Partial<SearchSettings> = {}): SearchJob {
    return new SearchJob(computeIndexName(this.options.language).ads, filters, settings);
  }

  private async fetchAll(jobs: readonly SearchJob[]) {
    return this.backend && jobs.length > 0
      ? new SearchService({ backend: this.backend }).fetchJobs(jobs)
      : [];
  }
}
