import { ensureInstalled, run } from "./lib/setup.mjs";

ensureInstalled();
run("tsx", ["scripts/texts.ts", "--compile"]);
run("tsx", ["scripts/release/build.ts", ...process.argv.slice(2)]);
