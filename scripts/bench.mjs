/*
 * Checks the setup, then hands its own arguments to the measurements.
 */
import { ensureBuilt, ensureChromium, ensureInstalled, run } from "./lib/setup.mjs";

ensureInstalled();
ensureChromium();
ensureBuilt();
run("tsx", ["scripts/bench/measure.ts", ...process.argv.slice(2)], {
  NODE_ENV: "production",
});
