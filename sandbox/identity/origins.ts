import type { MiddlewareHandler } from "hono";
import { cors } from "hono/cors";
import type { IdentityServer } from "./server.ts";

/** What the standard paths of every such server let a page of another origin send. */
const STANDARD_HEADERS = ["origin", "accept", "x-requested-with", "dpop", "content-type", "authorization"];
/** The marketplace's own paths know the app's headers too. */
const OWN_HEADERS = [...STANDARD_HEADERS, "x-app-version", "x-user-pseudo-id", "accept-language"];

/** Serves only the app's own page and those named by the switch `pageOrigins`, and keeps its pages out of foreign frames. */
export function guardOrigins({ switches }: IdentityServer): MiddlewareHandler {
  return async (context, next) => {
    const { host, pathname } = new URL(context.req.url);
    const others = (switches.value("pageOrigins") ?? []) as string[];
    const isKnown = (origin: string) =>
      (URL.canParse(origin) && new URL(origin).host === host) || others.includes(origin);
    const origin = context.req.header("origin");
    if (origin && !isKnown(origin)) {
      return context.json({ error: "Invalid origin" }, 403);
    }
    context.header("x-frame-options", "SAMEORIGIN");
    return cors({
      origin: (asking) => asking,
      credentials: true,
      allowHeaders: pathname.includes("/protocol/") ? STANDARD_HEADERS : OWN_HEADERS,
      exposeHeaders: ["www-authenticate"],
    })(context, next);
  };
}
