import type { HttpBindings } from "@hono/node-server";
import type { MiddlewareHandler } from "hono";
import { isControl } from "./isControl.ts";

interface Asker {
  method: string;
  path: string;
  /** Whether the connection comes from the machine that runs the sandbox. */
  isLocal: boolean;
  url: URL;
  headers: Headers;
}

/** What somebody needs to sign in on a phone. */
export const PHONE_PAGES = ["/sandbox/people", "/sandbox/codes"];

const LOCAL_NAMES = ["localhost", "127.0.0.1", "[::1]"];

/** A page of another site, also one whose name was made to point at this machine. */
function isForeign({ url, headers }: Asker, origin: string): boolean {
  const sender = headers.get("origin");
  const isFetchedAcross =
    /^(cross|same)-site$/.test(headers.get("sec-fetch-site") ?? "") &&
    headers.get("sec-fetch-dest") !== "document";
  const isOwnName = [...LOCAL_NAMES, new URL(origin).hostname].includes(url.hostname);
  return !isOwnName || isFetchedAcross || (sender !== null && sender !== url.origin);
}

export function mayControl(asker: Asker, origin: string, key: string): boolean {
  const hasKey =
    asker.method === "GET" && PHONE_PAGES.includes(asker.path) && asker.url.searchParams.get("key") === key;
  return (asker.isLocal || hasKey) && !isForeign(asker, origin);
}

/** The controls show codes and password hashes and can make the sandbox answer anything. */
export function guardControls(origin: string, key: string): MiddlewareHandler<{ Bindings: HttpBindings }> {
  return async (context, next) => {
    const { method, path, url, raw } = context.req;
    const { remoteAddress = "", localAddress } = context.env.incoming.socket;
    const isLocal = remoteAddress === localAddress || /^(::ffff:)?127\./.test(remoteAddress);
    const isGuarded = isControl(path) || (path === "/sandbox/sms" && method === "POST");
    return isGuarded &&
      !mayControl({ method, path, isLocal, url: new URL(url), headers: raw.headers }, origin, key)
      ? context.text("The sandbox is controlled from its own machine and its own pages only.", 403)
      : next();
  };
}
