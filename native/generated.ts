import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { CodeGenerator } from "expo/config-plugins";

/** Adds code above a line of a generated file, and fails where there is no such line. */
export const addAbove = (line: RegExp, tag: string, newSrc: string, src: string): string =>
  CodeGenerator.mergeContents({ src, newSrc, tag, anchor: line, offset: 0, comment: "//" }).contents;

/** Lets a class of a generated file extend one of ours, and fails where there is no such class. */
export function extendOwn(name: string, own: string, src: string): string {
  const changed = src.replace(new RegExp(`(class ${name} ?: )\\w+`), `$1${own}`);
  if (!changed.includes(`: ${own}`)) {
    throw new Error(`The generated project has no class ${name} that could extend ${own}`);
  }
  return changed;
}

/** Our own files of native code, by their names. */
export function readSources(projectRoot: string, folder: "android" | "ios"): [name: string, text: string][] {
  const place = join(projectRoot, "native", folder);
  return readdirSync(place)
    .filter((name) => /\.(kt|swift)$/.test(name))
    .map((name) => [name, readFileSync(join(place, name), "utf8")]);
}
