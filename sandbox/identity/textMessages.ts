import { AsyncLocalStorage } from "node:async_hooks";
import { randomUUID } from "node:crypto";
import { type Context, Hono, type MiddlewareHandler } from "hono";
import { getCookie, setCookie } from "hono/cookie";
import { streamSSE } from "hono/streaming";
import type { SentMessage } from "./codes.ts";
import type { IdentityServer } from "./server.ts";

const COOKIE = "sandbox_device";
/** Milliseconds that a text message takes, and for which the network tries to deliver it. */
const TRANSIT = 1000;
const ATTEMPTS = 10_000;
const PAUSE = 200;

/** The browser whose request is being answered. */
export const askingDevice = new AsyncLocalStorage<string>();

function identifyDevice(context: Context): string {
  const known = getCookie(context, COOKIE);
  const device = known ?? randomUUID();
  if (!known) {
    setCookie(context, COOKIE, device, { httpOnly: true, sameSite: "Lax", path: "/" });
  }
  return device;
}

export const knowDevice: MiddlewareHandler = (context, next) =>
  askingDevice.run(identifyDevice(context), next);

/** Text messages as a browser's "phone" receives them. POST {text} sends one of any content to the caller's own. */
export function textMessageRoutes({ codes, switches }: IdentityServer): Hono {
  const delivered = new WeakSet<SentMessage>();
  const isDue = (message: SentMessage, device: string) => {
    const age = Date.now() - Date.parse(message.sentAt);
    return message.device === device && message.channel === "sms" && age >= TRANSIT && age < ATTEMPTS;
  };

  const app = new Hono();
  app.get("/", (context) => {
    const device = identifyDevice(context);
    return streamSSE(context, async (stream) => {
      // Some bytes, so that the browser sees the line open.
      await stream.write(": listening\n\n");
      while (!stream.aborted && !stream.closed) {
        const due = codes.messages.filter((message) => isDue(message, device) && !delivered.has(message));
        for (const message of switches.value("holdTextMessages") ? [] : due.reverse()) {
          delivered.add(message);
          await stream.writeSSE({ data: message.text });
        }
        await stream.sleep(PAUSE);
      }
    });
  });
  app.post("/", async (context) => {
    const { text } = await context.req.json<{ text: string }>();
    const sentAt = new Date(Date.now() - TRANSIT).toISOString();
    codes.messages.unshift({
      to: "",
      channel: "sms",
      text,
      code: "",
      sentAt,
      device: identifyDevice(context),
    });
    return context.body(null, 204);
  });
  return app;
}
