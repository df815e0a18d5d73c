/**
 * `fetch` as phones have it: no network rejects with a TypeError "Network request failed", an abort with an "AbortError",
 * and session cookies travel along.
 */
export type HttpFetch = (url: string, init?: RequestInit) => Promise<Response>;
