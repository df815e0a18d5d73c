import { ensureBuilt, ensureChromium, ensureInstalled, run } from "./lib/setup.mjs";

ensureInstalled();
ensureChromium();
ensureBuilt();
run("tsx", ["scripts/spoil/spoilAnswers.ts", ...process.argv.slice(2)]);
