import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { CAPTCHA_SCRIPT, CaptchaTokens } from "./captcha.ts";
import { type Demand, PAGE_MODES, readSessionID, SCHEMES, SESSION_COOKIE } from "./demand.ts";
import { createChallengePage } from "./page.ts";

const CAPTCHA_EVENTS = new Set([
  "close-callback",
  "expired-callback",
  "chalexpired-callback",
  "error-callback",
]);

/**
 * The challenge service, and what tests demand of it:
 * PUT /sandbox/challenge with a demand ({schemes, path, status, page, refusals, repeats}), DELETE to stop demanding.
 * The switch "captchaEvent" makes the captcha widget call that callback once in place of solving.
 */
export function challengeRoutes({ switches, identity }: Sandbox): Hono {
  const gate = switches.challenge;
  const captchas = new CaptchaTokens();
  gate.isSignedIn = (cookies) => identity.readSession(cookies) !== null;
  const app = new Hono();

  const startSession = () => {
    const id = gate.open();
    return { id, cookie: `${SESSION_COOKIE}=${id}; Path=/; SameSite=Lax` };
  };

  app.get("/.tolvik/challenge/js/generate/html", (context) => {
    const page = createChallengePage(gate.demand?.page ?? "solve");
    const { id, cookie } = startSession();
    gate.expect(id, page.secret, page.solution);
    context.header("set-cookie", cookie);
    context.header("cache-control", "no-store");
    return context.html(page.html);
  });

  app.post("/.tolvik/challenge/js/validate", async (context) => {
    const solution: unknown = await context.req.json().catch(() => null);
    const secret = context.req.header("x-tk-co") ?? "";
    const solved = gate.check(readSessionID(context.req.header("cookie")), secret, String(solution));
    return solved ? context.text("OK") : context.text("Wrong solution", 403);
  });

  app.post("/.tolvik/challenge/captcha/validate", async (context) => {
    const { token } = await context.req.json<{ token?: unknown }>().catch(() => ({ token: null }));
    if (!captchas.isValid(token)) {
      return context.text("Wrong token", 403);
    }
    const known = readSessionID(context.req.header("cookie"));
    // A browser keeps the cookie of a session that a new demand has ended.
    const { id, cookie } = gate.knows(known) ? { id: known, cookie: null } : startSession();
    if (cookie !== null) {
      context.header("set-cookie", cookie);
    }
    return gate.letIn(id) ? context.text("OK") : context.text("Wrong token", 403);
  });

  app.get("/sandbox/captcha/api.js", (context) =>
    context.body(CAPTCHA_SCRIPT, 200, { "content-type": "text/javascript; charset=utf-8" }),
  );

  app.post("/sandbox/captcha/token", (context) => {
    context.header("access-control-allow-origin", "*");
    const event = switches.value("captchaEvent");
    if (typeof event === "string" && CAPTCHA_EVENTS.has(event)) {
      switches.set("captchaEvent", null);
      return context.json({ event });
    }
    return context.json({ token: captchas.issue() });
  });

  app.get("/sandbox/challenge", (context) => context.json(gate.demand));
  app.put("/sandbox/challenge", async (context) => {
    const demand = await context.req.json<Demand>();
    const known = Array.isArray(demand.schemes) && demand.schemes.every((scheme) => SCHEMES.includes(scheme));
    if (!known || (demand.page !== undefined && !PAGE_MODES.includes(demand.page))) {
      return context.json({ message: `schemes: ${SCHEMES.join(", ")}; page: ${PAGE_MODES.join(", ")}` }, 400);
    }
    gate.set(demand);
    return context.body(null, 204);
  });
  app.delete("/sandbox/challenge", (context) => {
    gate.set(null);
    return context.body(null, 204);
  });
  return app;
}
