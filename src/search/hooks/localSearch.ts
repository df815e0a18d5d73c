import type { LiteAd } from "src/domain";
import type { SearchResponse } from "src/search/engine";
import { createRandomSeed } from "../settings";

interface LocalSearchState {
  ads: readonly LiteAd[];
  loading: boolean;
  fetchedAll: boolean;
  /** The page that is being fetched, else the one to fetch next. */
  pageNumber: number;
  totalHitsNumber: number;
  /** The count of the facet "totalHits" where the search asks for it, else the number of hits. Null until it is known. */
  allHitsCount: number | null;
  error: unknown;
}

export type LocalPage = Omit<SearchResponse<LiteAd>, "suggestions">;

/** A paged search that belongs to one list. Its guards stand outside any render, so no page is asked for twice. */
export class LocalSearch {
  #state: LocalSearchState = {
    ads: [],
    loading: false,
    fetchedAll: false,
    pageNumber: 1,
    totalHitsNumber: 0,
    allHitsCount: null,
    error: undefined,
  };
  #randomSeed = 0;
  #calls = 0;
  readonly #listeners = new Set<() => void>();

  readonly getState = (): LocalSearchState => this.#state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  /**
   * Fetches the given page, else the next one when there is one and nothing is loading. Answers the page's ads, or
   * nothing when it was not asked for or a newer call overtook it. A page that fails rejects, and is the next one to fetch.
   */
  async load(
    wantedPage: number | undefined,
    fetchPage: (page: number, randomSeed: number) => Promise<LocalPage>,
  ): Promise<readonly LiteAd[] | undefined> {
    if (!wantedPage && (this.#state.fetchedAll || this.#state.loading)) {
      return undefined;
    }
    const page = wantedPage || this.#state.pageNumber;
    const call = this.#begin(page);
    try {
      const response = await fetchPage(page, this.#randomSeed);
      return call === this.#calls ? this.#append(page, response) : undefined;
    } catch (error) {
      if (call !== this.#calls) {
        return undefined;
      }
      this.#update({ loading: false, error });
      throw error;
    }
  }

  #begin(page: number): number {
    if (page === 1) {
      this.#randomSeed = createRandomSeed();
    }
    const emptied = page === 1 && { ads: [], totalHitsNumber: 0, fetchedAll: false };
    this.#update({ loading: true, pageNumber: page, ...emptied });
    this.#calls += 1;
    return this.#calls;
  }

  #append(page: number, { hits, nbHits, nbPages, facets }: LocalPage): readonly LiteAd[] {
    this.#update({
      loading: false,
      ads: [...this.#state.ads, ...hits],
      totalHitsNumber: nbHits,
      allHitsCount: facets?.totalHits?.[0]?.count ?? nbHits,
      fetchedAll: page >= nbPages,
      pageNumber: page + 1,
      error: undefined,
    });
    return hits;
  }

  #update(change: Partial<LocalSearchState>): void {
    this.#state = { ...this.#state, ...change };
    for (const listener of this.#listeners) {
      listener();
    }
  }
}
