import { Disturbances } from "./disturbances.ts";
import { toIndexedDocument } from "./documents.ts";
import { DocumentIndex, noSuchIndex } from "./engine/documentIndex.ts";
import { INDEX_NAMES, readDefinition } from "./indexes.ts";
import { createRoutes } from "./routes.ts";
import type { ClusterOptions, SearchCluster, SearchIndex } from "./types.ts";

function toSearchIndex(index: DocumentIndex): SearchIndex {
  return {
    get size() {
      return index.size;
    },
    put(document) {
      index.put(String(document.id), toIndexedDocument(document));
    },
    remove: (id) => index.remove(String(id)),
    clear: () => index.clear(),
    documents: () => index.documents(),
  };
}

/** A search cluster in memory, with the marketplace's indexes, still empty. */
export function createSearchCluster({ credentials }: ClusterOptions): SearchCluster {
  const indexes = new Map(INDEX_NAMES.map((name) => [name, new DocumentIndex(name, readDefinition(name))]));
  const disturbances = new Disturbances();
  return {
    routes: createRoutes({ credentials, indexes, disturbances }),
    index(name) {
      const index = indexes.get(name);
      if (!index) {
        throw noSuchIndex(name);
      }
      return toSearchIndex(index);
    },
    disturb: (rule) => disturbances.add(rule),
    calm: () => disturbances.clear(),
  };
}
