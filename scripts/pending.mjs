import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

/** Prints what the app's lists still hold as stand-ins, by the feature folder that will bring the real thing. */

const folder = join(import.meta.dirname, "..", "src", "app");
const ENTRY = /pending(State|Saga|Preload|Screen|Step|Loader)\(\s*"([^"]+)",\s*"?([\w./]+)"?/g;

const byFeature = new Map();
for (const file of readdirSync(folder, { recursive: true, encoding: "utf8" })) {
  if (!/\.tsx?$/.test(file) || file === "pending.ts") {
    continue;
  }
  for (const [, kind, feature, name] of readFileSync(join(folder, file), "utf8").matchAll(ENTRY)) {
    byFeature.set(feature, [...(byFeature.get(feature) ?? []), `${kind.toLowerCase()} ${name}`]);
  }
}

const total = [...byFeature.values()].reduce((sum, entries) => sum + entries.length, 0);
console.log(total === 0 ? "Nothing is pending." : `${total} entries are pending:`);
for (const [feature, entries] of [...byFeature].sort(([a], [b]) => a.localeCompare(b))) {
  console.log(`\n${feature} (${entries.length})\n  ${entries.join("\n  ")}`);
}
