import { setTimeout as wait } from "node:timers/promises";
import type { HttpBindings } from "@hono/node-server";
import type { Context, MiddlewareHandler } from "hono";
import { isControl } from "../console/isControl.ts";
import type { Switches, SwitchRule } from "./switches.ts";

type Bindings = { Bindings: Partial<HttpBindings> };

const BINARY = /^(image|audio|video|application\/octet-stream)/;
const DEFAULT_CHALLENGE_STATUS = 403;

/** Lets rules and challenge demands strike a request before any service sees it. */
export function strike(switches: Switches): MiddlewareHandler<Bindings> {
  return async (context, next) => {
    const { pathname, search } = new URL(context.req.url);
    if (isControl(pathname)) {
      return next();
    }
    const schemes = switches.challenge.schemesFor(pathname, context.req.header("cookie"));
    if (schemes !== null) {
      return demandChallenge(schemes, switches.challenge.demand?.status);
    }
    if (switches.rules().length === 0) {
      return next();
    }
    // Read as text, an uploaded file that does not say what it is would be spoilt.
    const hasText =
      switches.rules().some(({ body }) => body !== undefined) &&
      !["GET", "HEAD"].includes(context.req.method) &&
      !BINARY.test(context.req.header("content-type") ?? "");
    const rule = switches.take({
      method: context.req.method,
      path: pathname + search,
      body: hasText ? await context.req.text() : null,
    });
    if (rule?.delay !== undefined) {
      await wait(rule.delay);
    }
    if (rule?.action === "lose") {
      await next();
      await beginAnswer(context);
      return cut(context);
    }
    return rule === null || rule.action === "delay" ? next() : apply(rule, context);
  };
}

const HEAD = "HTTP/1.1 200 OK\r\nContent-Type: application/json\r\nContent-Length: 2\r\n\r\n";

/** When a connection closes without a word, a browser sends the request again by itself, and all would be done twice. */
const beginAnswer = (context: Context<Bindings>) =>
  new Promise<unknown>((resolve) => {
    const socket = context.env?.incoming?.socket;
    return socket ? socket.write(HEAD, resolve) : resolve(null);
  });

function cut(context: Context<Bindings>): Response {
  const socket = context.env?.incoming?.socket;
  if (socket === undefined) {
    throw new TypeError("Network request failed");
  }
  socket.destroy();
  return new Response(null, { status: 408 });
}

function apply(rule: SwitchRule, context: Context<Bindings>): Response | Promise<Response> {
  if (rule.action === "hang") {
    return new Promise((resolve) => {
      context.req.raw.signal.addEventListener("abort", () => resolve(new Response(null, { status: 408 })));
    });
  }
  if (rule.action === "cut") {
    return cut(context);
  }
  const body = rule.answer ?? { message: "Switched to fail" };
  return new Response(typeof body === "string" ? body : JSON.stringify(body), {
    status: rule.status ?? 500,
    headers: { "content-type": rule.contentType ?? "application/json" },
  });
}

function demandChallenge(schemes: string[], status = DEFAULT_CHALLENGE_STATUS): Response {
  return Response.json(
    { message: "Please prove that you are a person" },
    {
      status,
      headers: {
        "www-authenticate": schemes.join(", "),
        "access-control-expose-headers": "www-authenticate",
      },
    },
  );
}
