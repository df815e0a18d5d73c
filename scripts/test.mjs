import { existsSync, mkdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { capture, ensureBuilt, ensureInstalled, findChromium, root } from "./lib/setup.mjs";

const results = join(root, "build", "test");

const chromium = findChromium();
ensureInstalled();
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

let failed = false;

async function step(name, command, args, env) {
  const { status, output, seconds } = await capture(command, args, env);
  console.log(`${status === 0 ? "ok    " : "FAILED"} ${name} (${seconds.toFixed(1)} s)`);
  if (status !== 0) {
    failed = true;
    console.log(output);
  }
}

/** Passed and failed tests of a report as Vitest and Playwright write it. */
function count(file) {
  const path = join(results, file);
  if (!existsSync(path)) {
    return { passed: 0, failed: 1 };
  }
  const report = JSON.parse(readFileSync(path, "utf8"));
  return report.stats
    ? { passed: report.stats.expected + report.stats.flaky, failed: report.stats.unexpected }
    : { passed: report.numPassedTests, failed: report.numFailedTests };
}

await step("texts", "tsx", ["scripts/texts.ts"]);
await Promise.all([
  step("format and lint", "biome", ["check", "."]),
  step("import rules", "tsx", ["scripts/imports.ts"]),
  step("types", "tsc", ["--noEmit"]),
  step("types on phones", "tsc", ["--noEmit", "-p", "tsconfig.phone.json"]),
]);
await step("logic tests", "vitest", [
  "run",
  "--reporter=dot",
  "--reporter=json",
  `--outputFile.json=${join(results, "logic.json")}`,
]);
ensureBuilt();
await step("browser tests", "playwright", ["test"], {
  CHROMIUM: chromium,
  PLAYWRIGHT_JSON_OUTPUT_NAME: join(results, "browser.json"),
});

/** Browser tests that passed on their second try only. */
function findFlaky({ specs = [], suites = [] }) {
  const own = specs.filter(({ tests }) => tests.some(({ status }) => status === "flaky"));
  return [...own.map(({ file, title }) => `${file}: ${title}`), ...suites.flatMap(findFlaky)];
}

const browserReport = join(results, "browser.json");
if (existsSync(browserReport)) {
  for (const name of findFlaky(JSON.parse(readFileSync(browserReport, "utf8")))) {
    console.log(`needed a second try: ${name}`);
  }
}
const [logic, browser] = [count("logic.json"), count("browser.json")];
console.log(`${logic.passed + browser.passed} passed, ${logic.failed + browser.failed} failed`);
process.exit(failed ? 1 : 0);
