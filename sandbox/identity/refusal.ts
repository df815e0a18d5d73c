import type { ErrorHandler } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { Switches } from "../switches/index.ts";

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

/** A login, code or refresh token that opens no session. Older servers had a status, or even a code, for some. */
export function refuseGrant(
  switches: Switches,
  description: string,
  older: { status: ContentfulStatusCode; code?: string } = { status: 401 },
): Refusal {
  return switches.isOn("olderIdentityServer")
    ? new Refusal(older.status, older.code ?? "invalid_grant", description)
    : new Refusal(400, "invalid_grant", description);
}

export const refuseDisabled = (switches: Switches, description: string): Refusal =>
  refuseGrant(switches, description, { status: 403, code: "user_disabled" });

export const invalidRequest = (description: string) => new Refusal(400, "invalid_request", description);

export const answerRefusals: ErrorHandler = (error, context) => {
  if (!(error instanceof Refusal)) {
    throw error;
  }
  const { status, code, message, extra } = error;
  return context.json({ error: code, error_description: message, ...extra }, status);
};
