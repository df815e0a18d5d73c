const bodyReaders = ["arrayBuffer", "blob", "formData", "json", "text"] as const;

function named(error: unknown): unknown {
  return error instanceof TypeError ? new TypeError("Network request failed", { cause: error }) : error;
}

/** The connection can be lost while the body arrives, too. */
function nameBodyFailures(response: Response): Response {
  for (const reader of bodyReaders) {
    const read = () => Response.prototype[reader].call(response);
    Object.defineProperty(response, reader, {
      value: () =>
        response.bodyUsed
          ? read()
          : read().catch((error: unknown) => {
              throw named(error);
            }),
    });
  }
  return response;
}

/** Each browser has its own words for a lost connection; the app knows those of phones. */
export async function sendNamingFailures(url: string, init: RequestInit): Promise<Response> {
  try {
    const response = await fetch(url, init);
    return response instanceof Response ? nameBodyFailures(response) : response;
  } catch (error) {
    throw named(error);
  }
}
