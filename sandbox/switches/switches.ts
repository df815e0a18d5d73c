import { randomUUID } from "node:crypto";
import type { MiddlewareHandler } from "hono";
import { ChallengeGate } from "../challenge/demand.ts";
import { strike } from "./middleware.ts";

type SwitchAction =
  /** Answers with `status` and `body`. */
  | "fail"
  /** Closes the connection without an answer. */
  | "cut"
  /** Does what was asked, then closes the connection before the answer is told. */
  | "lose"
  /** Never answers, until the caller gives up. */
  | "hang"
  /** Only waits `delay`, then answers as always. */
  | "delay";

export interface SwitchRule {
  action: SwitchAction;
  /** Which requests: a part of the address (with its query), of the body, the method. Absent: any. */
  path?: string;
  body?: string;
  method?: string;
  /** For how many requests the rule holds; absent: until it is cleared. */
  times?: number;
  /** Requests that pass unharmed before the first one that is hit. */
  skip?: number;
  /** Milliseconds to wait first. */
  delay?: number;
  status?: number;
  /** What a failing request answers, sent as it is when it is a text, else as JSON. */
  answer?: unknown;
  contentType?: string;
}

interface SetRule extends SwitchRule {
  id: string;
}

/** What tests set to make the sandbox slow, broken or demanding. */
export class Switches {
  #rules: SetRule[] = [];
  #values = new Map<string, unknown>();
  /** Goes before all services: lets the rules strike requests. */
  readonly middleware: MiddlewareHandler = strike(this);
  /** Who must prove to be a person; see the challenge service. */
  readonly challenge = new ChallengeGate();

  addRule(rule: SwitchRule): SetRule {
    const set = { ...rule, id: randomUUID() };
    this.#rules.push(set);
    return set;
  }

  removeRule(id: string): boolean {
    const before = this.#rules.length;
    this.#rules = this.#rules.filter((rule) => rule.id !== id);
    return this.#rules.length < before;
  }

  rules(): SetRule[] {
    return [...this.#rules];
  }

  /** The rule that hits this request, if any; counts it. */
  take(request: { method: string; path: string; body: string | null }): SetRule | null {
    const rule = this.#rules.find(
      (candidate) =>
        (candidate.method === undefined || candidate.method === request.method) &&
        (candidate.path === undefined || request.path.includes(candidate.path)) &&
        (candidate.body === undefined || (request.body ?? "").includes(candidate.body)),
    );
    if (rule === undefined) {
      return null;
    }
    if (rule.skip !== undefined && rule.skip > 0) {
      rule.skip -= 1;
      return null;
    }
    if (rule.times !== undefined) {
      rule.times -= 1;
      if (rule.times <= 0) {
        this.removeRule(rule.id);
      }
    }
    return rule;
  }

  /** A named switch that any service may read, set under /sandbox/switches/{name}. */
  value(name: string): unknown {
    return this.#values.get(name);
  }

  isOn(name: string): boolean {
    return Boolean(this.#values.get(name));
  }

  set(name: string, value: unknown): void {
    if (value === null || value === undefined) {
      this.#values.delete(name);
      return;
    }
    this.#values.set(name, value);
  }

  values(): Record<string, unknown> {
    return Object.fromEntries(this.#values);
  }

  reset(): void {
    this.#rules = [];
    this.#values.clear();
    this.challenge.set(null);
  }
}

export const createSwitches = () => new Switches();
