import { ensureBuilt, ensureInstalled, findChromium, run } from "./lib/setup.mjs";

ensureInstalled();
const chromium = findChromium();
if (!chromium) {
  console.error("No Chromium found: install it or name it in the setting CHROMIUM.");
  process.exit(1);
}
ensureBuilt();
run("tsx", ["scripts/bench/measure.ts"], { CHROMIUM: chromium, NODE_ENV: "production" });
