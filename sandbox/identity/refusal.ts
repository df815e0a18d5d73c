import type { ErrorHandler } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";

/** An answer in the form of OAuth errors. */
export class Refusal extends Error {
  readonly status: ContentfulStatusCode;
  readonly code: string;
  readonly extra: Record<string, unknown>;

  constructor(
    status: ContentfulStatusCode,
    code: string,
    description: string,
    extra: Record<string, unknown> = {},
  ) {
    super(description);
    this.status = status;
    this.code = code;
    this.extra = extra;
  }
}

export const invalidRequest = (description: string) => new Refusal(400, "invalid_request", description);

export const answerRefusals: ErrorHandler = (error, context) => {
  if (!(error instanceof Refusal)) {
    throw error;
  }
  const { status, code, message, extra } = error;
  return context.json({ error: code, error_description: message, ...extra }, status);
};
