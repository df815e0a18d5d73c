import { ensureBuilt, ensureInstalled, findChromium, run } from "./lib/setup.mjs";

const chromium = findChromium();
ensureInstalled();
ensureBuilt();
run("tsx", ["scripts/bench/measure.ts"], { CHROMIUM: chromium, NODE_ENV: "production" });
