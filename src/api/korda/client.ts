import { BRANDING, KORDA_API } from "src/core";
import type { Page } from "src/domain";
import { type GenericSchema, nonNullish, unknown } from "valibot";
import { buildParameters, type CallOptions, type QueryParameters, ResourceAPI, readList } from "../http";

export interface PageRequest {
  /** The address that the page before named; it carries the filters itself. */
  nextPageURL?: string | null;
}

/** Address, headers and paging of the backend platform. Settings are read at each call, as start-up changes them. */
export abstract class KordaClient extends ResourceAPI {
  override getBaseURL(): string {
    return KORDA_API.url;
  }

  /** A fallback address may be a folder of its host, so paths start from there. */
  override buildURL(path: string, parameters?: QueryParameters): string {
    const base = this.getBaseURL().replace(/\/*$/, "/");
    return new URL(path.replace(/^\//, ""), base).href + (parameters ? buildParameters(parameters) : "");
  }

  override getTimeout(): number {
    return KORDA_API.timeout;
  }

  getRequestOptions(language: string = this.options.language): CallOptions {
    return { headers: { "Cache-Control": "no-cache", "Accept-Language": language } };
  }

  /** Ad records carry both languages and are always asked for in the edition's main one. */
  protected getAdRequestOptions(): CallOptions {
    return this.getRequestOptions(BRANDING.primaryLanguage);
  }

  protected getBasicAuthorization(): Record<string, string> {
    return { Authorization: `Basic ${KORDA_API.basicAuthorization}` };
  }

  protected async getPage<Result>(
    { nextPageURL }: PageRequest,
    firstPage: string,
    query?: QueryParameters,
    options: CallOptions = this.getRequestOptions(),
    entry: GenericSchema = nonNullish(unknown()),
  ): Promise<Page<Result>> {
    const page = nextPageURL
      ? await this.getJSON<Page<Result>>(nextPageURL, undefined, options)
      : await this.getJSON<Page<Result>>(firstPage, query, options);
    // Merging pages keeps the held address when the last one names none, and the list would load it for ever.
    return { ...page, results: readList(page?.results, entry), next: page?.next || null };
  }
}
