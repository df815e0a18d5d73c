import { type Context, Hono } from "hono";
import { deleteCookie, getCookie, setCookie } from "hono/cookie";
import { cors } from "hono/cors";
import { answerRefusals, Refusal } from "./refusal.ts";
import { type IdentityServer, readBody, textOf } from "./server.ts";

const COOKIES = {
  accessToken: "kc_access_token",
  idToken: "kc_id_token",
  refreshToken: "kc_refresh_token",
} as const;
const NAMES = Object.keys(COOKIES) as (keyof typeof COOKIES)[];

/** Cookies do not tell ports apart, so pages of the same host may share the session, and no others. */
const shareWithinHost = cors({
  origin: (origin, context) =>
    URL.canParse(origin) && new URL(origin).hostname === new URL(context.req.url).hostname ? origin : null,
  credentials: true,
  allowMethods: ["GET", "POST", "DELETE"],
  allowHeaders: ["content-type"],
});

/** Lets other web pages of the same host take part in the session that the site's cookies hold. */
export function siteSessionRoutes({ sessions }: IdentityServer): Hono {
  const readToken = (context: Context, name: keyof typeof COOKIES) => getCookie(context, COOKIES[name]) ?? "";

  const app = new Hono();
  app.onError(answerRefusals);
  app.use("/", shareWithinHost);
  app.get("/", (context) => {
    const refreshToken = readToken(context, "refreshToken");
    if (!sessions.isOpen(refreshToken)) {
      throw new Refusal(401, "invalid_token", "Nobody is logged in.");
    }
    const accessToken = readToken(context, "accessToken");
    const isFresh = sessions.read(accessToken) !== null;
    return context.json({
      accessToken: isFresh ? accessToken : "",
      idToken: isFresh ? readToken(context, "idToken") : "",
      refreshToken,
    });
  });
  app.post("/", async (context) => {
    const tokens = await readBody(context);
    if (!sessions.read(textOf(tokens.accessToken)) || !sessions.isOpen(textOf(tokens.refreshToken) ?? "")) {
      throw new Refusal(401, "invalid_token", "These tokens belong to no session.");
    }
    for (const name of NAMES) {
      setCookie(context, COOKIES[name], textOf(tokens[name]) ?? "", { path: "/", sameSite: "Lax" });
    }
    return context.body(null, 204);
  });
  app.delete("/", (context) => {
    const refreshToken = readToken(context, "refreshToken");
    if (sessions.isOpen(refreshToken)) {
      sessions.close(refreshToken);
    }
    for (const name of NAMES) {
      deleteCookie(context, COOKIES[name]);
    }
    return context.body(null, 204);
  });
  return app;
}
