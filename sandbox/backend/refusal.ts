import type { ContentfulStatusCode } from "hono/utils/http-status";

/** Ends a request with a status that screens tell apart, and a JSON body. */
export class Refusal extends Error {
  readonly status: number;
  readonly body: unknown;

  constructor(status: ContentfulStatusCode | 304, body: unknown) {
    super(typeof body === "string" ? body : JSON.stringify(body));
    this.status = status;
    this.body = typeof body === "string" ? { message: body } : body;
  }

  toResponse(): Response {
    return this.status === 304
      ? new Response(null, { status: 304 })
      : Response.json(this.body, { status: this.status });
  }
}

export const notFound = (what: string) => new Refusal(404, `${what} was not found`);

/** The row, or a 404. */
export function existing<Row>(row: Row | undefined | null, what: string): Row {
  if (row === undefined || row === null) {
    throw notFound(what);
  }
  return row;
}
