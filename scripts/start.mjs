import { ensureBuilt, ensureInstalled, run } from "./lib/setup.mjs";

const dev = process.argv.includes("--dev");
ensureInstalled();
if (dev) {
  run("tsx", ["scripts/texts.ts", "--compile"]);
} else {
  ensureBuilt();
}
process.env.NODE_ENV = dev ? "development" : "production";
// The sandbox runs in this process, so that it ends with it, whatever ends that.
await import("tsx");
await import("../sandbox/main.ts");
