import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import type { Identifier } from "@mdn/browser-compat-data";
import { isInOldestBrowsers, knownFeatures } from "./support.ts";

/*
 * Writes the compiler's own description of browsers anew: what one of the oldest browsers lacks may be undefined there, so
 * that code which counts on it does not compile. The compiler takes a package of this name in place of its own file.
 */

const { resolve } = createRequire(import.meta.url);
const compiler = dirname(resolve(`@typescript/typescript-${process.platform}-${process.arch}/package.json`));
const replacement = join(import.meta.dirname, "..", "..", "node_modules", "@typescript", "lib-dom");

/** `path` is the feature's place in the reference, such as "URL/canParse_static". */
function isEverywhere(path: string): boolean {
  const feature = path
    .split("/")
    .reduce<Identifier | undefined>((parent, name) => parent?.[name], knownFeatures.api);
  return isInOldestBrowsers(feature);
}

/** The member or the global that a comment with this place is about, when an old browser lacks it. */
function findMissing(path: string): string | undefined {
  const [parent = "", member] = path.split("/");
  return member && isEverywhere(parent) && !isEverywhere(path) ? member.replace("_static", "") : undefined;
}

let missing: string | undefined;

function rewrite(line: string): string {
  const path = /docs\/Web\/API\/([\w/]+)\)/.exec(line)?.[1];
  if (path) {
    missing = findMissing(path);
    return line;
  }
  const kind = /^declare var ([A-Z]\w*): \{/.exec(line)?.[1];
  if (kind && !isEverywhere(kind)) {
    return line.replace("{", "undefined | {");
  }
  return missing
    ? line
        .replace(new RegExp(`^ {4}(readonly )?${missing}(?=[(:<])`), "$&?")
        .replace(new RegExp(`^declare var ${missing}: `), "$&undefined | ")
        .replace(
          new RegExp(`^declare function ${missing}(.*): (.*);`),
          `declare var ${missing}: undefined | ($1 => $2);`,
        )
    : line;
}

const description = readFileSync(join(compiler, "lib", "lib.dom.d.ts"), "utf8");
mkdirSync(replacement, { recursive: true });
writeFileSync(
  join(replacement, "package.json"),
  JSON.stringify({ name: "@typescript/lib-dom", types: "index.d.ts" }),
);
writeFileSync(join(replacement, "index.d.ts"), description.split("\n").map(rewrite).join("\n"));
