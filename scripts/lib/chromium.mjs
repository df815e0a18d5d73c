import { existsSync } from "node:fs";
import { createRequire } from "node:module";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];
const WINDOWS_FOLDERS = ["ProgramFiles", "ProgramFiles(x86)", "LOCALAPPDATA"];
const WINDOWS_PLACES = ["Google/Chrome/Application/chrome.exe", "Microsoft/Edge/Application/msedge.exe"];

/** The browser that the test tool installed for itself. */
function findOwnOfTestTool() {
  try {
    return createRequire(import.meta.url)("playwright-core").chromium.executablePath();
  } catch {
    return "";
  }
}

/** The browser of the journeys: the setting CHROMIUM, else what is on PATH, in its usual place, or the test tool's own. */
export function findChromium() {
  const { CHROMIUM, PATH = "" } = process.env;
  const folders = WINDOWS_FOLDERS.flatMap((name) => process.env[name] ?? []);
  const places = CHROMIUM
    ? [CHROMIUM]
    : [
        ...NAMES.flatMap((name) => PATH.split(delimiter).map((folder) => join(folder, name))),
        "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
        ...folders.flatMap((folder) => WINDOWS_PLACES.map((place) => join(folder, place))),
        findOwnOfTestTool(),
      ];
  return places.find(existsSync);
}
