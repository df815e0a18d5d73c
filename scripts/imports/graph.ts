import { existsSync, readdirSync, readFileSync, statSync } from "node:fs";
// Paths are written with "/" on Windows, too, as in the code.
import { dirname, join } from "node:path/posix";
import { parseSync } from "oxc-parser";

export interface Import {
  /** As written, such as "src/core" or "./reducer". */
  specifier: string;
  line: number;
  kind: "value" | "type" | "dynamic";
  /** What a static import takes by name. */
  names: string[];
  /** The files meant, relative to the root: one, or one for each device it is built for. Empty for packages. */
  files: string[];
}

export type Graph = ReadonlyMap<string, readonly Import[]>;

const ENDINGS = [
  "",
  ".ts",
  ".tsx",
  ".native.ts",
  ".native.tsx",
  "/index.ts",
  "/index.tsx",
  "/index.native.ts",
  "/index.native.tsx",
];

function resolve(root: string, file: string, specifier: string): string[] {
  const isOwn = specifier.startsWith(".") || /^(src|sandbox)\//.test(specifier);
  if (!isOwn) {
    return [];
  }
  const base = specifier.startsWith(".") ? join(dirname(file), specifier) : specifier;
  return ENDINGS.map((ending) => base + ending).filter((path) => {
    const absolute = join(root, path);
    return existsSync(absolute) && statSync(absolute).isFile();
  });
}

function readImports(root: string, file: string): Import[] {
  const code = readFileSync(join(root, file), "utf8");
  const { module } = parseSync(file, code);
  const lineAt = (offset: number) => code.slice(0, offset).split("\n").length;
  const found: Import[] = [];
  const add = (specifier: string, start: number, kind: Import["kind"], names: string[] = []) =>
    found.push({ specifier, line: lineAt(start), kind, names, files: resolve(root, file, specifier) });

  for (const { moduleRequest, entries } of module.staticImports) {
    const typesOnly = entries.length > 0 && entries.every((entry) => entry.isType);
    const names = entries.flatMap(
      ({ importName }) => importName.name ?? (importName.kind === "Default" ? [] : "*"),
    );
    add(moduleRequest.value, moduleRequest.start, typesOnly ? "type" : "value", names);
  }
  for (const { entries } of module.staticExports) {
    for (const { moduleRequest, isType, importName } of entries) {
      if (moduleRequest) {
        add(moduleRequest.value, moduleRequest.start, isType ? "type" : "value", [importName.name ?? "*"]);
      }
    }
  }
  for (const { moduleRequest } of module.dynamicImports) {
    const written = code.slice(moduleRequest.start, moduleRequest.end);
    if (/^["'][^"']+["']$/.test(written)) {
      add(written.slice(1, -1), moduleRequest.start, "dynamic");
    }
  }
  return found;
}

/** Every source file of the app with what it imports. */
export function readGraph(root: string): Graph {
  const files = readdirSync(join(root, "src"), { recursive: true, encoding: "utf8" })
    .filter((name) => /\.tsx?$/.test(name) && !/\.d\.ts$/.test(name))
    .map((name) => `src/${name.replaceAll("\\", "/")}`);
  return new Map(files.map((file) => [file, readImports(root, file)]));
}
