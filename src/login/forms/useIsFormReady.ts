import type { FieldValues } from "react-hook-form";
import type { FormStore } from "src/generic/forms";
import { SessionErrorKey } from "src/session/constants";

/** Failures that say nothing about what was typed. */
const outages: ReadonlySet<unknown> = new Set([
  SessionErrorKey.NETWORK,
  SessionErrorKey.TIMEOUT,
  SessionErrorKey.REQUEST,
  SessionErrorKey.DECODE,
  SessionErrorKey.MALFORMED_RESPONSE,
  SessionErrorKey.SERVER,
  SessionErrorKey.SERVER_GATEWAY,
  SessionErrorKey.UNKNOWN_SERVER,
  SessionErrorKey.NOT_FOUND,
  SessionErrorKey.TOO_MANY_REQUESTS,
  SessionErrorKey.IMPROPERLY_CONFIGURED,
]);

/**
 * What the server refused counts as wrong until it is edited, whatever the field's own rules say. After an outage the same
 * may be sent again.
 */
export function useIsFormReady<Values extends FieldValues>({ formState }: FormStore<Values>): boolean {
  const { isValid, errors } = formState;
  return isValid && Object.values(errors).every((error) => outages.has(error?.type));
}
