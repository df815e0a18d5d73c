import { setTimeout as wait } from "node:timers/promises";
import { ClusterError } from "./engine/errors.ts";
import type { DisturbanceRule } from "./types.ts";

export interface AskedSearch {
  indexName: string;
  body: unknown;
}

interface AskedBody {
  from?: number;
  size?: number;
  aggs?: unknown;
  suggest?: unknown;
}

const untilAborted = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    if (signal.aborted) {
      resolve();
    }
    signal.addEventListener("abort", () => resolve(), { once: true });
  });

function isMeant({ index, kind, page }: DisturbanceRule, { indexName, body }: AskedSearch): boolean {
  const { from = 0, size = 10, aggs, suggest } = (body ?? {}) as AskedBody;
  const isOfKind = { hits: size > 0, facets: aggs !== undefined, suggestions: suggest !== undefined };
  return (
    (index === undefined || indexName.includes(index)) &&
    (kind === undefined || isOfKind[kind]) &&
    (page === undefined || (size > 0 && Math.floor(from / size) + 1 === page))
  );
}

/** What tests set to see the app with a slow, failing or silent cluster. */
export class Disturbances {
  #rules: DisturbanceRule[] = [];

  add(rule: DisturbanceRule): void {
    this.#rules.push({ ...rule });
  }

  clear(): void {
    this.#rules = [];
  }

  /** Ends when the request may be answered; throws when it is to fail. */
  async strike(searches: readonly AskedSearch[], signal: AbortSignal): Promise<void> {
    const rule = this.#rules.find((candidate) => searches.some((search) => isMeant(candidate, search)));
    if (!rule) {
      return;
    }
    if (rule.times !== undefined) {
      rule.times -= 1;
      this.#rules = this.#rules.filter(({ times }) => times === undefined || times > 0);
    }
    await wait(rule.delay ?? 0);
    if (rule.action === "hang") {
      await untilAborted(signal);
    }
    if (rule.action === "fail") {
      throw new ClusterError(rule.status ?? 503, "cluster_block_exception", "The cluster was told to fail");
    }
  }
}
