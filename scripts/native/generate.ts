import { execFile } from "node:child_process";
import { copyFileSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import { toCommand } from "../lib/tools.mjs";
import { TRIAL_SETTINGS } from "../release/trial.ts";

const root = join(import.meta.dirname, "../..");

/** Generates the native projects into an empty folder, as `expo prebuild` does for a release. */
export async function generateProjects(folder: string): Promise<void> {
  for (const name of [
    "app.config.ts",
    "app.json",
    "package.json",
    "react-native.config.ts",
    "tsconfig.json",
  ]) {
    copyFileSync(join(root, name), join(folder, name));
  }
  for (const name of ["native", "node_modules", "scripts", "src"]) {
    symlinkSync(join(root, name), join(folder, name), "junction");
  }
  const servicesFile = join(folder, "GoogleService-Info.plist");
  writeFileSync(servicesFile, '<?xml version="1.0"?><plist version="1.0"><dict/></plist>');
  await promisify(execFile)(...toCommand("expo", ["prebuild", "--no-install"]), {
    cwd: folder,
    env: {
      ...process.env,
      ...TRIAL_SETTINGS,
      GOOGLE_SERVICES_IOS: servicesFile,
      EXPO_OFFLINE: "1",
      CI: "1",
    },
  });
}
