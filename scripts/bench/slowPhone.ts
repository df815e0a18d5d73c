import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import { WebSocket } from "ws";

interface Answer {
  id: number;
  error?: { message: string };
}

async function waitFor<Value>(look: () => Value | Promise<Value>): Promise<NonNullable<Value>> {
  for (;;) {
    const value = await look();
    if (value) {
      return value;
    }
    await sleep(50);
  }
}

/** A browser notes its debugging port in its own folder. */
function readPort(folder: string): string | undefined {
  const file = join(folder, "DevToolsActivePort");
  return existsSync(file) ? readFileSync(file, "utf8").split("\n")[0] : undefined;
}

async function findPage(port: string): Promise<string | undefined> {
  const targets = (await (await fetch(`http://127.0.0.1:${port}/json`)).json()) as {
    type: string;
    webSocketDebuggerUrl: string;
  }[];
  return targets.find(({ type }) => type === "page")?.webSocketDebuggerUrl;
}

/**
 * Gives the browser a processor four times slower and a line of 10 Mbit/s and 80 ms, then opens the address. Nothing more is
 * asked of the browser, as each thing that it tells takes the page's time.
 */
export async function slowDown(folder: string, address: string): Promise<void> {
  const port = await waitFor(() => readPort(folder));
  const socket = new WebSocket(await waitFor(() => findPage(port)));
  await new Promise((resolve) => socket.once("open", resolve));
  let last = 0;
  const send = (method: string, params: object = {}) =>
    new Promise<void>((resolve, reject) => {
      last += 1;
      const id = last;
      const listen = (data: unknown) => {
        const answer: Answer = JSON.parse(String(data));
        if (answer.id === id) {
          socket.off("message", listen);
          answer.error ? reject(new Error(answer.error.message)) : resolve();
        }
      };
      socket.on("message", listen);
      socket.send(JSON.stringify({ id, method, params }));
    });
  const bytesPerSecond = 10e6 / 8;
  await send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await send("Network.enable");
  await send("Network.emulateNetworkConditions", {
    offline: false,
    latency: 80,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
  await send("Page.navigate", { url: address });
}
