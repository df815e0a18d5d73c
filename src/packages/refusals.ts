import { AppError } from "src/core";

const bodyOf = (error: unknown): unknown =>
  error instanceof AppError ? error.extra().httpResponseBody : null;

/** The reason that the backend gave for refusing a request: as `message`, or as the first of a list. */
export function refusalMessageOf(error: unknown): unknown {
  const body = bodyOf(error);
  if (Array.isArray(body)) {
    return body[0];
  }
  return typeof body === "object" && body !== null && "message" in body ? body.message : undefined;
}
