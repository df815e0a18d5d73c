const bodyReaders = ["arrayBuffer", "blob", "formData", "json", "text"] as const;

/** A `TypeError` by name, as the toolkit's `fetch` rejects with. */
export class NetworkFailure extends TypeError {
  constructor(options?: ErrorOptions) {
    super("Network request failed", options);
  }
}

/** Every browser and toolkit has its own words for a lost connection and an abort; the app knows one for each. */
function named(error: unknown, signal: AbortSignal | null | undefined): unknown {
  if (signal?.aborted) {
    const aborted = new Error("Aborted", { cause: error });
    aborted.name = "AbortError";
    return aborted;
  }
  return error instanceof SyntaxError ? error : new NetworkFailure({ cause: error });
}

/** The connection can be lost while the body arrives, too. */
function nameBodyFailures(response: Response, signal: AbortSignal | null | undefined): Response {
  for (const reader of bodyReaders) {
    const read = response[reader]?.bind(response);
    Object.defineProperty(response, reader, {
      configurable: true,
      value: async () => {
        const alreadyRead = response.bodyUsed;
        try {
          return await read?.();
        } catch (error) {
          throw alreadyRead ? error : named(error, signal);
        }
      },
    });
  }
  return response;
}

export async function sendNamingFailures(url: string, init: RequestInit): Promise<Response> {
  try {
    return nameBodyFailures(await fetch(url, init), init.signal);
  } catch (error) {
    throw named(error, init.signal);
  }
}
