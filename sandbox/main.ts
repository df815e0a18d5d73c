import { join } from "node:path";
import { parseArgs } from "node:util";
import { serveSources } from "./devPage.ts";
import { serveBuild } from "./page.ts";
import { startSandbox } from "./server.ts";

const { values } = parseArgs({
  options: {
    dev: { type: "boolean", default: false },
    port: { type: "string", default: process.env.PORT ?? "4600" },
    /** "0.0.0.0" lets phones in the same network open the page, by https. */
    host: { type: "string", default: "127.0.0.1" },
    /** Keeps what people do in this file between runs. */
    data: { type: "string" },
  },
});

const build = join(import.meta.dirname, "..", "build", "web");
const sandbox = await startSandbox({
  port: Number(values.port),
  host: values.host,
  dataFile: values.data,
  page: values.dev ? serveSources : () => serveBuild(build),
}).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== "EADDRINUSE") {
    throw error;
  }
  console.error(`Port ${values.port} is in use: end what runs there, or take another one with --port.`);
  process.exit(1);
});

console.log(`Vendoro runs at ${sandbox.origin}`);
