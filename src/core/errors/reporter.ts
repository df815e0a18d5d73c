import { httpFetch } from "src/platform/http";
import { v4 as uuid } from "uuid";
import { now } from "../config";
import { parseStack, type StackFrame } from "./stackTrace";

export type ReportTags = Readonly<Record<string, string | number | boolean>>;

export interface Breadcrumb {
  level?: "debug" | "info" | "warning" | "error";
  category?: string;
  message: string;
}

export interface ReportUser {
  id?: string;
  email?: string;
}

interface ReportedException {
  type: string;
  value: string;
  stacktrace?: { frames: StackFrame[] };
}

export interface ReportEvent {
  level?: "fatal" | "error" | "warning" | "info";
  message?: string;
  exception?: { values: ReportedException[] };
  tags?: ReportTags;
  extra?: Readonly<Record<string, unknown>>;
}

interface ReporterOptions {
  dsn: string;
  environment: string;
  release: string;
  dist: string;
}

const MAX_BREADCRUMBS = 100;
const MAX_WAITING = 30;
const CAUSES = 5;

/** "https://key@host/path/7" becomes the address that takes the reports of project 7. */
function computeEnvelopeAddress(dsn: string): string {
  const { protocol, host, pathname, username } = new URL(dsn);
  const slash = pathname.lastIndexOf("/");
  const path = `${pathname.slice(0, slash)}/api/${pathname.slice(slash + 1)}/envelope/`;
  return `${protocol}//${host}${path}?sentry_version=7&sentry_key=${username}`;
}

function describeValue(value: unknown): string {
  try {
    return typeof value === "string" ? value : (JSON.stringify(value) ?? String(value));
  } catch {
    // Some things refer to themselves, as events of the user interface do.
    return Object.prototype.toString.call(value);
  }
}

/** An error and its causes; the protocol wants the innermost first. */
export function describeException(error: unknown): ReportedException[] {
  const chain: unknown[] = [];
  for (let next = error; next !== undefined && next !== null && chain.length < CAUSES; ) {
    chain.unshift(next);
    next = next instanceof Error ? next.cause : undefined;
  }
  return chain.map((one) =>
    one instanceof Error
      ? { type: one.name, value: one.message, stacktrace: { frames: parseStack(one.stack) } }
      : { type: "NonError", value: describeValue(one) },
  );
}

interface WaitingReport {
  id: string;
  event: string;
}

/** Sends reports in the envelope protocol, one after the other. What cannot be sent waits for the next report. */
export class CrashReporter {
  readonly #options: ReporterOptions;
  readonly #address: string;
  readonly #waiting: WaitingReport[] = [];
  #breadcrumbs: (Breadcrumb & { timestamp: number })[] = [];
  #user: ReportUser | null = null;
  #sending = false;
  #silentUntil = 0;

  constructor(options: ReporterOptions) {
    this.#options = options;
    this.#address = computeEnvelopeAddress(options.dsn);
  }

  setUser(user: ReportUser | null): void {
    this.#user = user;
  }

  addBreadcrumb(breadcrumb: Breadcrumb): void {
    this.#breadcrumbs = [...this.#breadcrumbs, { ...breadcrumb, timestamp: now() / 1000 }].slice(
      -MAX_BREADCRUMBS,
    );
  }

  capture(event: ReportEvent): void {
    const { environment, release, dist } = this.#options;
    const id = uuid().replaceAll("-", "");
    const content = JSON.stringify({
      event_id: id,
      timestamp: now() / 1000,
      platform: "javascript",
      level: "error",
      environment,
      release,
      dist,
      user: this.#user ?? undefined,
      breadcrumbs: { values: this.#breadcrumbs },
      ...event,
    });
    this.#waiting.push({ id, event: content });
    this.#waiting.splice(0, this.#waiting.length - MAX_WAITING);
    void this.#send();
  }

  async #send(): Promise<void> {
    if (this.#sending || performance.now() < this.#silentUntil) {
      return;
    }
    this.#sending = true;
    try {
      for (let report = this.#waiting[0]; report; report = this.#waiting[0]) {
        const body = [
          JSON.stringify({ event_id: report.id, sent_at: new Date(now()).toISOString() }),
          JSON.stringify({ type: "event" }),
          report.event,
        ].join("\n");
        const response = await httpFetch(this.#address, { method: "POST", body, credentials: "omit" });
        if (response.status === 429) {
          this.#silentUntil = performance.now() + 1000 * (Number(response.headers.get("retry-after")) || 60);
          break;
        }
        this.#waiting.splice(this.#waiting.indexOf(report), 1);
      }
    } catch {
      // No network: the report stays in the queue. Reporting that would only fail again.
    } finally {
      this.#sending = false;
    }
  }
}
