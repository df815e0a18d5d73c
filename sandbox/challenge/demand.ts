import { randomUUID } from "node:crypto";

type ChallengeScheme = "tk-challenge" | "tk-captcha" | "tk-login";

export const SCHEMES: readonly ChallengeScheme[] = ["tk-challenge", "tk-captcha", "tk-login"];

/** How the hidden page behaves. */
export type PageMode = "solve" | "silent" | "error" | "unreadable";

export const PAGE_MODES: readonly PageMode[] = ["solve", "silent", "error", "unreadable"];

export interface Demand {
  /** What must be met, the first one first; any of them opens the door. */
  schemes: ChallengeScheme[];
  /** Only requests whose path contains this; absent: everything of the backend and the identity server. */
  path?: string;
  status?: number;
  page?: PageMode;
  /** How many solutions and captcha tokens are refused first. */
  refusals?: number;
  /** How often a session is asked again after it was let in. */
  repeats?: number;
}

interface Session {
  solved: boolean;
  /** The answer that each page's secret expects. */
  expected: Map<string, string>;
}

/** Crash reports also arrive below "/api", but at another service. */
const DEMANDING_PATHS = /^(\/fallback\/\d+)?\/(api(?!\/\d+\/envelope)|realms)\//;
export const SESSION_COOKIE = "tk-session-id";

/** Keeps who has proven to be a person, and asks the others. */
export class ChallengeGate {
  #demand: Demand | null = null;
  #sessions = new Map<string, Session>();
  /** Set by the service: whether a request comes from a signed-in user. */
  isSignedIn: (cookies: string | undefined) => boolean = () => false;

  get demand(): Demand | null {
    return this.#demand;
  }

  set(demand: Demand | null): void {
    this.#demand = demand;
    this.#sessions.clear();
  }

  /** The schemes to ask this request for, or null when it may pass. */
  schemesFor(path: string, cookies: string | undefined): ChallengeScheme[] | null {
    const demand = this.#demand;
    if (demand === null) {
      return null;
    }
    const concerned = demand.path === undefined ? DEMANDING_PATHS.test(path) : path.includes(demand.path);
    const solved = this.#sessions.get(readSessionID(cookies))?.solved ?? false;
    const signedIn = demand.schemes.includes("tk-login") && this.isSignedIn(cookies);
    return concerned && !solved && !signedIn ? demand.schemes : null;
  }

  open(): string {
    const id = randomUUID();
    this.#sessions.set(id, { solved: false, expected: new Map() });
    return id;
  }

  knows(sessionID: string): boolean {
    return this.#sessions.has(sessionID);
  }

  expect(sessionID: string, secret: string, solution: string): void {
    this.#sessions.get(sessionID)?.expected.set(secret, solution);
  }

  check(sessionID: string, secret: string, solution: string): boolean {
    return this.#sessions.get(sessionID)?.expected.get(secret) === solution && this.letIn(sessionID);
  }

  /** False while the demand still refuses. */
  letIn(sessionID: string): boolean {
    const demand = this.#demand;
    const session = this.#sessions.get(sessionID);
    if (session === undefined) {
      return false;
    }
    if (demand?.refusals) {
      demand.refusals -= 1;
      return false;
    }
    if (demand?.repeats) {
      demand.repeats -= 1;
      return true;
    }
    session.solved = true;
    return true;
  }
}

export function readSessionID(cookies: string | undefined): string {
  return cookies?.match(/(?:^|;\s*)tk-session-id=([^;]+)/)?.[1] ?? "";
}
