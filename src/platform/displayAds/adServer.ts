import { httpFetch } from "../http";
import { withTimeoutSignal } from "../http/timeLimit.ts";
import { links } from "../links";
import { createQueue } from "../queue";
import { serviceAddresses } from "../serviceAddresses";
import type { AdFailure, Creative, Targeting } from "./types.ts";

/** The code of a failure that only means that nobody bought the place. */
export const NO_FILL = "no-fill";
/** Stands among the test devices for every simulator. */
export const SIMULATOR_ID = "SIMULATOR";

const TIME_LIMIT = 15_000;
const NO_CONTENT = 204;

export class AdLoadError extends Error implements AdFailure {
  readonly code: string;

  constructor(code: string) {
    super(`No display ad was loaded: ${code}`);
    this.code = code;
  }
}

const post = (path: string, body: object, signal?: AbortSignal) =>
  httpFetch(`${serviceAddresses.displayAds}/display-ads/${path}`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
    credentials: "omit",
    signal,
  });

function toWireValue(value: unknown): unknown {
  return typeof value === "object" && value !== null ? Object.values(value).join(",") : value;
}

function toWireTargeting({ customTargeting, contentURL }: Targeting) {
  const given = Object.entries(customTargeting).filter(([, value]) => value !== undefined && value !== null);
  return {
    contentURL,
    targeting: Object.fromEntries(given.map(([key, value]) => [key, toWireValue(value)])),
  };
}

/** A browser holds few connections to one address: a server that hangs must leave some to the app. */
const inTurn = createQueue(4);

export const requestCreative = (request: object, targeting?: Targeting): Promise<Creative> =>
  inTurn(() => loadCreative(request, targeting));

const loadCreative = async (request: object, targeting?: Targeting): Promise<Creative> => {
  if (!serviceAddresses.displayAds) {
    throw new AdLoadError(NO_FILL);
  }
  return withTimeoutSignal(TIME_LIMIT, async (signal) => {
    const response = await post(
      "request",
      { ...request, ...(targeting && toWireTargeting(targeting)) },
      signal,
    );
    if (response.status === NO_CONTENT) {
      throw new AdLoadError(NO_FILL);
    }
    const answer: (Creative & Partial<AdFailure>) | null = await response.json();
    if (!response.ok || !answer?.id) {
      throw new AdLoadError(answer?.code ?? "unreadable-answer");
    }
    return answer;
  });
};

/** Advertising never disturbs the user with its own failures. */
const ignoreFailure = () => undefined;

export function recordEvent({ id }: Creative, type: "impression" | "click" | "closed"): void {
  post("event", { id, type }).catch(ignoreFailure);
}

export function openCreative(creative: Creative): void {
  if (/^https?:\/\//i.test(creative.clickURL)) {
    recordEvent(creative, "click");
    links.open(creative.clickURL).catch(ignoreFailure);
  }
}
