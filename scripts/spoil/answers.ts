import type { Page, Route } from "@playwright/test";
import { type Change, spoil } from "./changes.ts";

/** What the services answered a page, by the question. */
export type Answers = Map<string, unknown>;

/** What differs from start to start. */
const withoutChance = (text: string) => text.replace(/\d{9,}|"seed":[\d.e-]+|0\.\d+/g, "_");

function nameQuestion(route: Route): string {
  const request = route.request();
  const { pathname, search } = new URL(request.url());
  return withoutChance(`${request.method()} ${pathname}${search} ${request.postData() ?? ""}`).trim();
}

/** A frame of the chat: its type, the namespace and the event with its arguments. */
const FRAME = /^(\d+(?:\/[^,]*,)?)(\[.*)$/s;

const readFrame = (frame: string | Buffer) => {
  const [, head = "", event] = FRAME.exec(String(frame)) ?? [];
  return event ? { head, event: JSON.parse(event) as [string, unknown, { ack?: number }?] } : undefined;
};

/** Passes the page's questions on, notes the answers, and changes them on their way back. */
export async function stepBetween(page: Page, origin: string, changes: readonly Change[]): Promise<Answers> {
  const answers: Answers = new Map();
  const answer = (name: string, body: unknown) => {
    answers.set(name, body);
    const own = changes.filter((change) => change.answer === name);
    return own.length > 0 ? spoil(body, own) : body;
  };

  await page.route(`${origin}/**`, async (route) => {
    const type = route.request().resourceType();
    if (type === "image" || type === "media") {
      return route.abort();
    }
    if (type !== "fetch" && type !== "xhr") {
      return route.continue();
    }
    const response = await route.fetch().catch(() => null);
    if (!response?.headers()["content-type"]?.includes("json")) {
      return response ? route.fulfill({ response }) : route.abort();
    }
    return route.fulfill({ response, json: answer(nameQuestion(route), await response.json()) });
  });

  await page.routeWebSocket(/\/realtime\//, (socket) => {
    const calls = new Map<number | undefined, string>();
    const server = socket.connectToServer();
    socket.onMessage((frame) => {
      const event = readFrame(frame)?.event;
      if (event) {
        calls.set(event[2]?.ack, withoutChance(`chat ${event[0]} ${JSON.stringify(event[1])}`));
      }
      server.send(frame);
    });
    server.onMessage((frame) => {
      const read = readFrame(frame);
      if (!read) {
        return socket.send(frame);
      }
      const [name, body, ...rest] = read.event;
      const question = rest[0]?.ack ? (calls.get(rest[0].ack) ?? name) : `chat ${name}`;
      return socket.send(`${read.head}${JSON.stringify([name, answer(question, body), ...rest])}`);
    });
  });
  return answers;
}
