import { timingSafeEqual } from "node:crypto";
import { type Context, Hono } from "hono";
import type { AskedSearch, Disturbances } from "./disturbances.ts";
import { DocumentIndex, noSuchIndex } from "./engine/documentIndex.ts";
import { ClusterError, refuse } from "./engine/errors.ts";
import { type Json, readNamed, readRecord } from "./engine/read.ts";
import { searchIndex } from "./engine/search.ts";
import type { IndexTable } from "./indexTable.ts";
import type { ClusterOptions } from "./types.ts";

interface ClusterParts extends ClusterOptions {
  indexes: IndexTable;
  disturbances: Disturbances;
}

const HEADER_KEYS = ["index"];

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return refuse("The request holds text that is no JSON", "x_content_parse_exception");
  }
}

async function readLines(context: Context): Promise<unknown[]> {
  const text = await context.req.text();
  if (!/^application\/(x-ndjson|json)/.test(context.req.header("content-type") ?? "")) {
    throw new ClusterError(406, "media_type_header_exception", "Content-Type must be application/x-ndjson");
  }
  if (!text.endsWith("\n")) {
    refuse("The request must be terminated by a newline [\\n]", "illegal_argument_exception");
  }
  return text.split("\n").filter(Boolean).map(parse);
}

function isSame(one: string, other: string): boolean {
  const [own, given] = [Buffer.from(one), Buffer.from(other)];
  return own.length === given.length && timingSafeEqual(own, given);
}

/** The part of the protocol that Elasticsearch and OpenSearch share and that the marketplace uses. */
export function createRoutes({ credentials, administrator, indexes, disturbances }: ClusterParts): Hono {
  const app = new Hono();
  const toHeader = ({ username, password }: ClusterOptions["credentials"]) =>
    `Basic ${Buffer.from(`${username}:${password}`).toString("base64")}`;
  const readers = [credentials, ...(administrator ? [administrator] : [])].map(toHeader);

  const find = (name: string): DocumentIndex => {
    const index = indexes.get(name);
    if (!index) {
      throw noSuchIndex(name);
    }
    return index;
  };
  const answer = ({ indexName, body }: AskedSearch): unknown => {
    try {
      return searchIndex(find(indexName), body);
    } catch (error) {
      if (error instanceof ClusterError) {
        return error.toJSON();
      }
      throw error;
    }
  };

  app.onError((error, context) => {
    const failure =
      error instanceof ClusterError
        ? error
        : new ClusterError(500, "exception", error.stack ?? error.message);
    return context.json(failure.toJSON(), failure.status as 400);
  });

  app.use("*", async (context, next) => {
    const given = context.req.header("authorization") ?? "";
    if (!readers.some((header) => isSame(header, given))) {
      context.header("WWW-Authenticate", 'Basic realm="search" charset="UTF-8"');
      const failure = new ClusterError(
        401,
        "security_exception",
        "missing or wrong authentication credentials",
      );
      return context.json(failure.toJSON(), 401);
    }
    const isSearch = context.req.method === "GET" || /\/_m?search$/.test(context.req.path);
    if (!isSearch && !(administrator && isSame(toHeader(administrator), given))) {
      throw new ClusterError(403, "security_exception", "this user can only search");
    }
    await next();
  });

  app.post("/_msearch", async (context) => {
    const lines = await readLines(context);
    const searches = lines.flatMap((header, position): AskedSearch[] =>
      position % 2 === 0
        ? [{ indexName: String(readRecord(header, "header", HEADER_KEYS).index), body: lines[position + 1] }]
        : [],
    );
    await disturbances.strike(searches, context.req.raw.signal);
    return context.json({ took: 0, responses: searches.map(answer) });
  });

  const store = (action: string, name: string, id: string, document: unknown): Json => {
    try {
      if (action === "index") {
        find(name).put(id, readRecord(document, "document"));
      } else {
        find(name).remove(id);
      }
      return { _index: name, _id: id, status: 200 };
    } catch (error) {
      if (error instanceof ClusterError) {
        return { _index: name, _id: id, ...error.toJSON() };
      }
      throw error;
    }
  };

  app.post("/_bulk", async (context) => {
    const lines = (await readLines(context)).values();
    const items: Json[] = [];
    for (const line of lines) {
      const [action, target] = readNamed(line, "bulk");
      if (action !== "index" && action !== "delete") {
        refuse(`Malformed action/metadata line, found [${action}]`, "illegal_argument_exception");
      }
      const { _index, _id } = readRecord(target, action, ["_index", "_id"]);
      const document = action === "index" ? lines.next().value : null;
      items.push({ [action]: store(action, String(_index), String(_id), document) });
    }
    const errors = items.some((item) => Object.values(item).some((result) => "error" in (result as Json)));
    return context.json({ took: 0, errors, items });
  });

  app.post("/:index/_search", async (context) => {
    const search = { indexName: context.req.param("index"), body: parse((await context.req.text()) || "{}") };
    await disturbances.strike([search], context.req.raw.signal);
    return context.json(searchIndex(find(search.indexName), search.body));
  });

  app.post("/:index/_refresh", (context) => {
    find(context.req.param("index"));
    return context.json({ _shards: { total: 1, successful: 1, failed: 0 } });
  });

  app.get("/:index", (context) => context.json({ [find(context.req.param("index")).name]: {} }));

  app.put("/:index", async (context) => {
    const name = context.req.param("index");
    if (indexes.has(name)) {
      refuse(`index [${name}] already exists`, "resource_already_exists_exception");
    }
    indexes.add(new DocumentIndex(name, parse(await context.req.text())));
    return context.json({ acknowledged: true, shards_acknowledged: true, index: name });
  });

  app.delete("/:index", (context) => {
    const name = find(context.req.param("index")).name;
    indexes.remove(name);
    return context.json({ acknowledged: true });
  });

  return app;
}
