import type { Server } from "node:http";
import { Hono } from "hono";
import { Server as SocketServer } from "socket.io";
import { isRecord } from "../isRecord.ts";
import { sampleMatches } from "./sample.ts";

/**
 * The live-score service, on Socket.IO's default path. PUT /sandbox/scores sends its body to every app as an update, or
 * turns new connections away with `{ "refuse": true }`.
 */
export function createScores(server: Server): { routes: Hono; close(): void } {
  let data: Record<string, unknown> = sampleMatches();
  let refuses = false;

  const io = new SocketServer(server, { serveClient: false, destroyUpgrade: false });
  io.use((_socket, next) => next(refuses ? new Error("Switched to refuse") : undefined));
  io.on("connection", (socket) => socket.emit("initialData", data));

  /** An update may name only what has changed of a live match; an app that connects later needs all of it. */
  const withKnownFields = (match: unknown) => {
    const known = Array.isArray(data.live) ? data.live.filter(isRecord) : [];
    return isRecord(match) ? { ...known.find(({ key }) => key === match.key), ...match } : match;
  };

  const routes = new Hono();
  routes.get("/sandbox/scores", (context) => context.json({ data, connections: io.sockets.sockets.size }));
  routes.put("/sandbox/scores", async (context) => {
    const body: unknown = await context.req.json().catch(() => null);
    if (!isRecord(body)) {
      return context.json({ message: "A record is expected" }, 400);
    }
    if ("refuse" in body) {
      refuses = body.refuse === true;
    } else {
      data = { ...body, live: Array.isArray(body.live) ? body.live.map(withKnownFields) : [] };
      io.emit("matchUpdate", body);
    }
    return context.body(null, 204);
  });
  return { routes, close: () => void io.engine.close() };
}
