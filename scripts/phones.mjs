import { ensureInstalled, run } from "./lib/setup.mjs";

ensureInstalled();
run("tsx", ["scripts/texts.ts", "--compile"]);
for (const platform of ["android", "ios"]) {
  console.log(`Bundling for ${platform}…`);
  run("expo", ["export", "-p", platform, "--output-dir", `build/phones/${platform}`], {
    EXPO_OFFLINE: "1",
    CI: "1",
  });
}
