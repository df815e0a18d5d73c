import type { Graph, Import } from "./graph.ts";

/** From the lowest to the highest; a folder may import the doors of its own row and of those above it in this list. */
const LAYERS: readonly (readonly string[])[] = [
  ["platform"],
  ["core"],
  ["domain"],
  ["search/engine", "search/slots"],
  ["api", "session"],
  ["theme", "kit", "branding", "vendoro"],
  ["generic", "animations"],
  ["navigation", "tracking"],
];
const FEATURES = LAYERS.length;
const APP = FEATURES + 1;

const LEAF = /^(constants|types|actions|selectors)$/;
/** The doors that a leaf module may use: they stand beneath every feature. */
const LOW_DOORS = /^(platform\/\w+|core|domain|search\/engine|search\/slots|api|api\/settings|session)$/;

/** The edition's records name links and pictures of every layer; only the shell reads them. */
const EDITION_SETTINGS = /^vendoro\/settings\b/;

/** Libraries made for one ability of the device. */
const DEVICE_PACKAGES =
  /^(expo|lottie|idb-keyval|@react-native-(async-storage|community|cookies)|react-native-(avoid-softinput|maps|otp-verify|webview))\b/;

function layerOf(path: string): number {
  if (/^(app|showcase|main|vendoro\/settings)\b/.test(path)) {
    return APP;
  }
  if (EDITION_SETTINGS.test(path)) {
    return APP;
  }
  const layer = LAYERS.findIndex((folders) =>
    folders.some((folder) => path === folder || path.startsWith(`${folder}/`)),
  );
  return layer >= 0 ? layer : FEATURES;
}

const isTest = (file: string) => /\.test\.tsx?$/.test(file) || /\/testing(\/|\.ts)/.test(file);
const inside = (file: string) => file.replace(/^src\//, "");
const topFolder = (path: string) => path.split("/")[0] ?? "";

function judge(file: string, { specifier, kind, files }: Import): string | null {
  if (specifier.startsWith("sandbox/")) {
    return "The app never imports the sandbox.";
  }
  const from = inside(file);
  if (DEVICE_PACKAGES.test(specifier) && topFolder(from) !== "platform") {
    return "Device services belong in src/platform: import the service from there, or add it.";
  }
  if (specifier.startsWith(".")) {
    const target = files[0];
    const leavesFolder =
      target?.startsWith("src/") && from.includes("/") && topFolder(inside(target)) !== topFolder(from);
    return target && leavesFolder
      ? `Import another folder by its name: "src/${topFolder(inside(target))}".`
      : null;
  }
  if (!specifier.startsWith("src/")) {
    return null;
  }
  const target = specifier.slice("src/".length);
  if (files.length === 0) {
    return `There is no "${specifier}".`;
  }
  const isLeaf = LEAF.test(target.split("/").at(-1) ?? "");
  const isDoor = !isLeaf && files.every((path) => /\/index(\.native)?\.tsx?$/.test(path));
  const appLoads = layerOf(from) === APP;
  if (!isDoor && !isLeaf && !appLoads) {
    return `Import through a door: a folder's index.ts, or its constants, types, actions or selectors.`;
  }
  if (kind === "value" && isDoor && layerOf(target) > layerOf(from)) {
    return `"src/${target}" stands above "src/${topFolder(from)}": take what you need as an argument or through the saga context.`;
  }
  const importerIsLeaf =
    LEAF.test(
      from
        .split("/")
        .at(-1)
        ?.replace(/\.tsx?$/, "") ?? "",
    ) && layerOf(from) === FEATURES;
  if (kind === "value" && importerIsLeaf && isDoor && !LOW_DOORS.test(target)) {
    return "Leaf modules import leaf modules and the doors of core, domain, search/engine, session and api only.";
  }
  return null;
}

/** Imports that go around a door or against the direction, each with what to do. */
export function findForbiddenImports(graph: Graph): string[] {
  return [...graph]
    .filter(([file]) => !isTest(file))
    .flatMap(([file, imports]) =>
      imports.flatMap((one) => {
        const fault = judge(file, one);
        return fault ? [`${file}:${one.line} imports "${one.specifier}". ${fault}`] : [];
      }),
    );
}

/** Circles of imports that exist while the app runs, each once, as the files it passes. */
export function findCircles(graph: Graph): string[] {
  const state = new Map<string, "open" | "done">();
  const path: string[] = [];
  const circles: string[] = [];

  const visit = (file: string) => {
    state.set(file, "open");
    path.push(file);
    for (const { kind, files } of graph.get(file) ?? []) {
      for (const next of kind === "value" ? files : []) {
        if (state.get(next) === "open") {
          circles.push([...path.slice(path.indexOf(next)), next].join("\n    -> "));
        } else if (!state.has(next) && graph.has(next)) {
          visit(next);
        }
      }
    }
    path.pop();
    state.set(file, "done");
  };

  for (const file of graph.keys()) {
    if (!state.has(file) && !isTest(file)) {
      visit(file);
    }
  }
  return circles;
}
