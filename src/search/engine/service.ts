/*
 * Sends the requests of search jobs to the backend and turns the answers into one response for
 * each job. `fetchJob` and `fetchJobs` both hand their first responses to `refetchIfNeeded`, which
 * makes at most one further call for all jobs together, and merge facets last. Jobs share a call,
 * so responses are matched to them purely by order and count. Nothing is kept between searches,
 * and a failed backend call rejects the whole fetch.
 */
import type { SearchJob } from "./job";
import type { GroupedResponses } from "./planners/types";
import type {
  FacetCount,
  FacetSearchQuery,
  SearchBackend,
  SearchHit,
  SearchRequest,
  SearchResponse,
} from "./types";

interface SearchServiceOptions {
  backend: SearchBackend;
  /** Marks each hit with the position of the request that found it. */
  labelRequests?: boolean;
}

/**
 * What must outlast the second call: where the result belongs, how many responses are the job's,
 * and the first pass, whose totals and facets merging still needs.
 */
interface Refetch {
  position: number;
  job: SearchJob;
  grouped: GroupedResponses;
  requestCount: number;
}

/** Cuts the responses of one call back into one list for each job. */
function shareOut(responses: readonly SearchResponse[], counts: readonly number[]): SearchResponse[][] {
  // `start` moves on before the cut, hence `start - count`. Counts 3, 1 and 2 give the ranges 0–3,
  // 3–4 and 4–6; a count of 0 gives an empty list.
  let start = 0;
  return counts.map((count) => {
    start += count;
    return responses.slice(start - count, start);
  });
}

export class SearchService {
  readonly #backend: SearchBackend;
  readonly #labelRequests: boolean;

  constructor({ backend, labelRequests = false }: SearchServiceOptions) {
    this.#backend = backend;
    this.#labelRequests = labelRequests;
  }

  /** The caller knows what documents the job's index holds. */
  async fetchJob<Hit = SearchHit>(job: SearchJob): Promise<SearchResponse<Hit>> {
    const responses = await this.#backend.search(job.requests, { timeoutSeconds: job.getTimeoutSeconds() });
    const [merged] = await this.refetchIfNeeded([job], [responses]);
    return job.mergeResponseFacets(merged as SearchResponse) as SearchResponse<Hit>;
  }

  /** Sends the requests of all jobs in one call; answers in their order. */
  async fetchJobs<Hit = SearchHit>(jobs: readonly SearchJob[]): Promise<SearchResponse<Hit>[]> {
    // Unlike `fetchJob`, this passes no timeout, as the call belongs to several jobs.
    const responses = await this.#backend.search(jobs.flatMap(({ requests }) => requests));
    const shares = shareOut(
      responses,
      jobs.map(({ requests }) => requests.length),
    );
    const merged = await this.refetchIfNeeded(jobs, shares);
    return jobs.map((job, position) =>
      job.mergeResponseFacets(merged[position] as SearchResponse),
    ) as SearchResponse<Hit>[];
  }

  facetSearch(query: FacetSearchQuery): Promise<readonly FacetCount[]> {
    return this.#backend.facetSearch(query);
  }

  labelResponses(responses: readonly SearchResponse[]): readonly SearchResponse[] {
    if (!this.#labelRequests) {
      return responses;
    }
    // Expects the responses of one job, so it must run after `shareOut`: the index then counts
    // within the job and not within the shared call. Hits are copied, not changed.
    return responses.map((response, requestIndex) => ({
      ...response,
      hits: response.hits.map((hit) => ({ ...hit, requestIndex })),
    }));
  }

  /** Merges each job's responses, after one more call for those whose page is made up otherwise than first asked. */
  async refetchIfNeeded(
    jobs: readonly SearchJob[],
    responses: readonly (readonly SearchResponse[])[],
  ): Promise<SearchResponse[]> {
    // Filled by position, not pushed: jobs that need a second call leave a gap until it is
    // answered, and the order of the jobs is kept.
    const results: SearchResponse[] = [];
    const refetches: Refetch[] = [];
    const requests: SearchRequest[] = [];
    jobs.forEach((job, position) => {
      const own = responses[position] ?? [];
      const grouped = job.splitResponses(own).groupedResponses;
      if (job.shouldRefetch(own)) {
        const again = job.refetch(own);
        requests.push(...again);
        refetches.push({ position, job, grouped, requestCount: again.length });
      } else {
        results[position] = job.hitsExhausted(own)
          ? job.stripHits(own)
          : job.mergeResponses(this.labelResponses(own), grouped);
      }
    });
    if (refetches.length > 0) {
      const shares = shareOut(
        await this.#backend.search(requests),
        refetches.map(({ requestCount }) => requestCount),
      );
      refetches.forEach(({ position, job, grouped }, share) => {
        // Hits come from the second call, totals and facets from `grouped`.
        results[position] = job.mergeResponses(this.labelResponses(shares[share] ?? []), grouped);
      });
    }
    return results;
  }
}
