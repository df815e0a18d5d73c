import { Hono } from "hono";
import type { SearchDocument } from "./documents.ts";
import type { ClusterOptions, SearchCluster, SearchIndex } from "./types.ts";

export function createSearchCluster(_options: ClusterOptions): SearchCluster {
  const indexes = new Map<string, SearchIndex>();
  return {
    routes: new Hono(),
    index(name) {
      const present = indexes.get(name) ?? createIndex();
      indexes.set(name, present);
      return present;
    },
    disturb: () => undefined,
    calm: () => undefined,
  };
}

function createIndex(): SearchIndex {
  const documents = new Map<string, SearchDocument>();
  return {
    get size() {
      return documents.size;
    },
    put: (document) => void documents.set(String(document.id), document),
    remove: (id) => documents.delete(String(id)),
    clear: () => documents.clear(),
  };
}
