import { randomUUID } from "node:crypto";
import { setTimeout as wait } from "node:timers/promises";
import { type Context, Hono } from "hono";
import { isRecord } from "../isRecord.ts";
import type { Sandbox } from "../sandbox.ts";
import { CAMPAIGNS, drawCampaign, type Language } from "./campaigns.ts";
import { chooseSize, findFault } from "./requests.ts";

const MODES = ["fill", "noFill", "fail", "hang", "noImage"];
const EVENTS = ["impression", "click", "closed"];
/** Unless a mode is set, an interstitial is sold once in this many milliseconds, and not right after the start. */
const INTERSTITIAL_PAUSE = 15 * 60_000;
const LONGEST_LOG = 2000;

async function readBody(context: Context): Promise<Record<string, unknown>> {
  const body: unknown = await context.req.json().catch(() => null);
  return isRecord(body) ? body : {};
}

const refuse = (context: Context, message: string) => context.json({ code: "invalid-request", message }, 400);
const toLanguage = (value: unknown): Language => (value === "ar" ? "ar" : "en");

function creativeRoutes(): Hono {
  const app = new Hono();
  app.get("/display-ads/creatives/:campaign/:language/:width{[0-9]+}/:height{[0-9]+}", async (context) => {
    const { campaign, language, width, height } = context.req.param();
    const found = CAMPAIGNS[Number(campaign)];
    return found
      ? context.body(await drawCampaign(found, toLanguage(language), Number(width), Number(height)), 200, {
          "content-type": "image/svg+xml; charset=utf-8",
          "cache-control": "max-age=86400",
        })
      : context.notFound();
  });
  app.get("/display-ads/advertisers/:campaign/:language", async (context) => {
    const found = CAMPAIGNS[Number(context.req.param("campaign"))];
    const language = toLanguage(context.req.param("language"));
    return found
      ? context.html(
          `<!doctype html><html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${found.words[language][0]}</title><body style="text-align:center">${await drawCampaign(found, language, 340, 480)}`,
        )
      : context.notFound();
  });
  return app;
}

/** The ad server. PUT /sandbox/display-ads sets how it answers, GET lists every request and event. */
export function displayAdRoutes(sandbox: Sandbox): Hono {
  const app = new Hono().route("/", creativeRoutes());
  const log: object[] = [];
  const served = new Set<unknown>();
  const settings = new Map<unknown, { mode: string; delay: number }>();
  let lastInterstitial = Date.now();

  const note = (entry: object) => {
    log.push(entry);
    log.splice(0, log.length - LONGEST_LOG);
  };
  const usualMode = (kind: unknown) => {
    if (kind !== "interstitial") {
      return "fill";
    }
    if (Date.now() - lastInterstitial < INTERSTITIAL_PAUSE) {
      return "noFill";
    }
    lastInterstitial = Date.now();
    return "fill";
  };
  const serve = (language: Language, [width, height]: readonly [number, number], hasImage: boolean) => {
    const campaign = served.size % CAMPAIGNS.length;
    const id = randomUUID();
    served.add(id);
    return {
      id,
      image: hasImage
        ? `${sandbox.origin}/display-ads/creatives/${campaign}/${language}/${width}/${height}`
        : null,
      text: CAMPAIGNS[campaign]?.words[language].join(". "),
      width,
      height,
      clickURL: `${sandbox.origin}/display-ads/advertisers/${campaign}/${language}`,
    };
  };

  app.post("/display-ads/request", async (context) => {
    const request = await readBody(context);
    note(request);
    const fault = findFault(request);
    const size = chooseSize(request);
    if (fault || !size) {
      return refuse(context, fault ?? "None of the sizes is served");
    }
    const { mode, delay } = settings.get(request.kind) ??
      settings.get(undefined) ?? { mode: usualMode(request.kind), delay: 0 };
    await wait(delay);
    if (mode === "hang") {
      await new Promise((resolve) => context.req.raw.signal.addEventListener("abort", resolve));
    }
    if (mode === "fail" || mode === "hang") {
      return context.json({ code: "internal-error" }, 500);
    }
    const language = toLanguage(isRecord(request.targeting) && request.targeting.language);
    return mode === "noFill"
      ? context.body(null, 204)
      : context.json(serve(language, size, mode !== "noImage"));
  });

  app.post("/display-ads/event", async (context) => {
    const { id, type } = await readBody(context);
    if (!served.has(id) || !EVENTS.includes(String(type))) {
      return refuse(context, "Unknown ad or event");
    }
    note({ id, type });
    return context.body(null, 204);
  });

  app.get("/sandbox/display-ads", (context) => context.json(log));
  app.put("/sandbox/display-ads", async (context) => {
    const { mode = "fill", delay = 0, kind } = await readBody(context);
    if (!MODES.includes(String(mode)) || typeof delay !== "number") {
      return refuse(context, `The mode is one of ${MODES.join(", ")}; the delay counts milliseconds`);
    }
    if (kind === undefined) {
      settings.clear();
    }
    settings.set(kind, { mode: String(mode), delay });
    return context.body(null, 204);
  });
  return app;
}
