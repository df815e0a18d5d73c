import { files } from "../files";
import { NetworkFailure, sendNamingFailures } from "./failures.ts";
import type { HttpFetch } from "./types.ts";

async function readFile(address: string): Promise<Response> {
  const content = await files.read(address);
  return new Response(content, { headers: content.type ? { "content-type": content.type } : {} });
}

export function createHttpFetch(isConnected: () => boolean): HttpFetch {
  return async (url, init) => {
    if (url.startsWith("file://")) {
      return readFile(url);
    }
    if (!isConnected()) {
      throw new NetworkFailure();
    }
    return sendNamingFailures(url, { credentials: "include", ...init });
  };
}
