import { INDEX_NAMES, readDefinition } from "./indexes.ts";
import type { SearchCluster } from "./types.ts";

interface ClusterAddress {
  url: string;
  /** User name and password, joined by a colon. */
  credentials: string;
  /** Whether indexes that exist already may be deleted. */
  replace?: boolean;
  /** Changes what is written, such as addresses of pictures that will be served elsewhere. */
  rewrite?: (line: string) => string;
}

interface BulkAnswer {
  errors: boolean;
  items: Record<string, { _id: string; error?: { reason?: string } }>[];
}

const DOCUMENTS_A_REQUEST = 500;

/** Creates the marketplace's indexes on another cluster and fills them with this one's documents. */
export async function seedCluster(
  source: SearchCluster,
  { url, credentials, replace = false, rewrite = (line) => line }: ClusterAddress,
  report: (line: string) => void = () => undefined,
): Promise<void> {
  const authorization = `Basic ${Buffer.from(credentials).toString("base64")}`;

  const send = async (
    method: string,
    path: string,
    contentType: string,
    body?: string,
  ): Promise<Response> => {
    const response = await fetch(`${url.replace(/\/+$/, "")}/${path}`, {
      method,
      headers: { authorization, "content-type": contentType },
      body,
    });
    if (!response.ok && !(["HEAD", "DELETE"].includes(method) && response.status === 404)) {
      throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    }
    return response;
  };

  const fill = async (name: string): Promise<number> => {
    const documents = [...source.index(name).documents()];
    for (let start = 0; start < documents.length; start += DOCUMENTS_A_REQUEST) {
      const lines = documents
        .slice(start, start + DOCUMENTS_A_REQUEST)
        .flatMap(({ id, complete }) => [{ index: { _index: name, _id: id } }, complete])
        .map((line) => `${rewrite(JSON.stringify(line))}\n`);
      const response = await send("POST", "_bulk", "application/x-ndjson", lines.join(""));
      const { errors, items } = (await response.json()) as BulkAnswer;
      const refused = errors && items.flatMap((item) => Object.values(item)).find(({ error }) => error);
      if (refused) {
        throw new Error(`${name}: document ${refused._id} was refused: ${refused.error?.reason}`);
      }
    }
    return documents.length;
  };

  for (const name of replace ? [] : INDEX_NAMES) {
    if ((await send("HEAD", name, "application/json")).ok) {
      throw new Error(
        `The index ${name} exists already. Nothing was changed; --replace deletes and fills it anew.`,
      );
    }
  }
  for (const name of INDEX_NAMES) {
    await send("DELETE", name, "application/json");
    await send("PUT", name, "application/json", JSON.stringify(readDefinition(name)));
    const count = await fill(name);
    await send("POST", `${name}/_refresh`, "application/json");
    report(`${name}: ${count} documents`);
  }
}
