import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { expect, it, onTestFinished } from "vitest";
import { createClient } from "../testing/client";

it("ends a WebSocket that nobody answers, which would keep the next one waiting", async () => {
  const server = createServer().listen(0, "127.0.0.1");
  onTestFinished(() => void server.close());
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  const client = createClient(`http://127.0.0.1:${port}`, [{ accessToken: "access", idToken: "id" }]);
  void client.run(client.effects.updateNexilConnection({ enabled: true }));
  const [, socket] = await once(server, "upgrade");
  const end = once(socket.resume(), "end");
  await client.close();
  expect(await end).toBeDefined();
});
