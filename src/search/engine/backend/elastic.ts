import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { AppError, AppErrorName } from "src/core";
import { httpFetch, NetworkFailure, withTimeoutSignal } from "src/platform/http";
import { system } from "src/platform/system";
import { SearchRequestFacetType } from "../constants";
import { SearchResponseError } from "../errors";
import type {
  ElasticBackendOptions,
  FacetCount,
  FacetSearchQuery,
  SearchBackend,
  SearchHit,
  SearchOptions,
  SearchRequest,
  SearchResponse,
} from "../types";
import { toSearchBody } from "./body";
import { readResponse } from "./response";

/** A cluster that hangs must not leave a list waiting for ever. */
const DEFAULT_TIMEOUT_SECONDS = 30;

function toBasicAuthorization(credentials: string): string {
  const bytes = new TextEncoder().encode(credentials);
  return `Basic ${btoa(String.fromCharCode(...bytes))}`;
}

/** Each request is a line that names the index and one that holds the query. */
function toLines(requests: readonly SearchRequest[]): string {
  return requests
    .map(
      (request) =>
        `${JSON.stringify({ index: request.indexName })}\n${JSON.stringify(toSearchBody(request))}\n`,
    )
    .join("");
}

async function readItems(response: Response): Promise<unknown[]> {
  const text = await response.text();
  if (!response.ok) {
    throw new SearchResponseError(`The search cluster answered ${response.status}`, response.status);
  }
  try {
    const { responses } = JSON.parse(text) as estypes.MsearchResponse;
    return [...responses];
  } catch {
    throw new SearchResponseError("The search cluster answered something else than results", response.status);
  }
}

/** Speaks the multi-search protocol that Elasticsearch and OpenSearch share. */
export class ElasticSearchBackend implements SearchBackend {
  readonly #address: string;
  readonly #authorization: string;

  constructor({ url, credentials }: ElasticBackendOptions) {
    this.#address = `${url.replace(/\/+$/, "")}/_msearch`;
    this.#authorization = toBasicAuthorization(credentials);
  }

  async search<Hit = SearchHit>(
    requests: readonly SearchRequest[],
    { timeoutSeconds }: SearchOptions = {},
  ): Promise<SearchResponse<Hit>[]> {
    if (requests.length === 0) {
      return [];
    }
    const body = toLines(requests);
    const items = await this.#send(body, timeoutSeconds ?? DEFAULT_TIMEOUT_SECONDS);
    return requests.map((request, position) => {
      const item = items[position];
      if (item === undefined) {
        throw new SearchResponseError("The search cluster left a search without an answer");
      }
      return readResponse(request, item) as SearchResponse<Hit>;
    });
  }

  async facetSearch({
    indexName,
    filters,
    attribute,
    size,
  }: FacetSearchQuery): Promise<readonly FacetCount[]> {
    const facets = [{ type: SearchRequestFacetType.SIMPLE, attribute, size }];
    const [response] = await this.search([{ indexName, filters, hitsPerPage: 0, facets }]);
    return response?.facets?.[attribute] ?? [];
  }

  async #ask(body: string, signal: AbortSignal): Promise<unknown[]> {
    const response = await httpFetch(this.#address, {
      method: "POST",
      headers: { "Content-Type": "application/x-ndjson", Authorization: this.#authorization },
      body,
      credentials: "omit",
      signal,
    });
    return readItems(response);
  }

  /** When a kept connection turns out to have ended, Android sends all again by itself, but an iPhone sends no POST again. */
  async #askUntilSent(body: string, signal: AbortSignal): Promise<unknown[]> {
    try {
      return await this.#ask(body, signal);
    } catch (error) {
      if (system.isIOS && error instanceof NetworkFailure) {
        return this.#ask(body, signal);
      }
      throw error;
    }
  }

  #send(body: string, timeoutSeconds: number) {
    return withTimeoutSignal(timeoutSeconds * 1000, async (signal) => {
      try {
        return await this.#askUntilSent(body, signal);
      } catch (error) {
        if (signal.aborted) {
          throw new AppError(`The search cluster did not answer within ${timeoutSeconds} s`, {
            name: AppErrorName.TIMEOUT,
            error: error instanceof Error ? error : undefined,
          });
        }
        throw error;
      }
    });
  }
}
