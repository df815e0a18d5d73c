/** A setting is missing without which nothing can be searched. */
export class SearchConfigError extends Error {
  override name = "SearchConfigError";
}

/** The search cannot be put into a request. */
export class SearchRequestError extends Error {
  override name = "SearchRequestError";
}

/** The cluster refused the request or answered something else than results. */
export class SearchResponseError extends Error {
  override name = "SearchResponseError";

  constructor(
    message: string,
    readonly status?: number,
  ) {
    super(message);
  }
}
