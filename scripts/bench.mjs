import { ensureBuilt, ensureInstalled, findChromium, run } from "./lib/setup.mjs";

const chromium = findChromium();
ensureInstalled();
ensureBuilt();
run("tsx", ["scripts/bench/measure.ts", ...process.argv.slice(2)], {
  CHROMIUM: chromium,
  NODE_ENV: "production",
});
