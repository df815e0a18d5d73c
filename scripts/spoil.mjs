import { ensureBuilt, ensureInstalled, findChromium, run } from "./lib/setup.mjs";

const chromium = findChromium();
ensureInstalled();
ensureBuilt();
run("tsx", ["scripts/spoil/spoilAnswers.ts", ...process.argv.slice(2)], { CHROMIUM: chromium });
