/*
 * Upgrades HTTP requests for a push line to WebSockets and hands each to the PushServer, which
 * does the sending. The token is checked before the handshake, so an unknown device gets a plain
 * 401.
 */
import type { Server } from "node:http";
import { WebSocketServer } from "ws";
import type { PushServer } from "./pushServer.ts";

const PATH = /^\/push\/\w+\/line$/;

/** Keeps a connection to every device that asks for one at /push/{service}/line?token=… */
export function servePushLines(server: Server, push: PushServer): { close(): void } {
  const sockets = new WebSocketServer({ noServer: true });
  server.on("upgrade", (request, socket, head) => {
    const [pathname = "", query] = (request.url ?? "").split("?");
    if (!PATH.test(pathname)) {
      // Left untouched, since another listener on the same server may answer it.
      return;
    }
    const token = new URLSearchParams(query).get("token") ?? "";
    if (!push.devices.get(token)) {
      socket.end("HTTP/1.1 401 Unauthorized\r\n\r\n");
      return;
    }
    sockets.handleUpgrade(request, socket, head, (line) => push.connect(token, line));
  });
  return {
    close() {
      for (const line of sockets.clients) {
        line.terminate();
      }
    },
  };
}
