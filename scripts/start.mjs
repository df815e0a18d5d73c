import { ensureBuilt, ensureInstalled, run } from "./lib/setup.mjs";

const dev = process.argv.includes("--dev");
ensureInstalled();
if (dev) {
  run("tsx", ["scripts/texts.ts", "--compile"]);
} else {
  ensureBuilt();
}
run("node", ["--import", "tsx", "sandbox/main.ts", ...process.argv.slice(2)], {
  NODE_ENV: dev ? "development" : "production",
});
