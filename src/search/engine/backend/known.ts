import { KnownSearchBackendName } from "../constants";
import { SearchConfigError } from "../errors";
import type { ElasticBackendOptions, SearchBackend } from "../types";
import { ElasticSearchBackend } from "./elastic";

export function createKnownSearchBackend(
  name: KnownSearchBackendName,
  options: ElasticBackendOptions,
): SearchBackend {
  if (name !== KnownSearchBackendName.ELASTIC) {
    throw new SearchConfigError(`There is no search back-end "${name}"`);
  }
  return new ElasticSearchBackend(options);
}
