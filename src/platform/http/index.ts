import { files } from "../files";
import { sendNamingFailures } from "./failures.ts";
import type { HttpFetch } from "./types.ts";

export type * from "./types.ts";

async function readFile(address: string): Promise<Response> {
  const content = await files.read(address);
  return new Response(content, { headers: content.type ? { "content-type": content.type } : {} });
}

export const httpFetch: HttpFetch = (url, init) =>
  url.startsWith("file://") ? readFile(url) : sendNamingFailures(url, { credentials: "include", ...init });
