import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { isInOldestBrowsers, knownFeatures } from "./support.ts";

const SOURCE = join(import.meta.dirname, "..", "..", "src");

/** The pseudo-classes and pseudo-elements in the styles among a file's template strings. */
function findPseudos(code: string): string[] {
  const texts = (code.match(/`[^`]*`/g) ?? []).map((text) => text.replace(/\$\{[^}]*\}/g, "x"));
  const selectors = texts.flatMap((text) => text.match(/[^{}]+(?=\{[^{}]*\})/g) ?? []);
  return selectors.flatMap((selector) => selector.match(/(?<=:)[a-z-]+/g) ?? []);
}

const findUnknown = (code: string) =>
  findPseudos(code).filter((name) => !isInOldestBrowsers(knownFeatures.css.selectors?.[name]));

test("the oldest browsers know all selectors in the code's texts: they drop a rule for one that they do not", () => {
  expect(findUnknown("`.a > b, i:has(> u):hover { color: red; }`")).toEqual(["has"]);
  const files = readdirSync(SOURCE, { recursive: true, encoding: "utf8" }).filter((name) =>
    /\.tsx?$/.test(name),
  );
  const unknown = files.flatMap((name) =>
    findUnknown(readFileSync(join(SOURCE, name), "utf8")).map((pseudo) => `${name}: ${pseudo}`),
  );
  expect(unknown).toEqual([]);
});
