import { readdirSync, readFileSync } from "node:fs";
import { type Argument as Node, parseSync, Visitor } from "oxc-parser";

export interface UsedText {
  text: string;
  /** Top-level folder of src. */
  folder: string;
  place: string;
}

interface Collected {
  texts: UsedText[];
  faults: string[];
}

const OWN_TRANSLATOR = /^src\/(core\/i18n|platform)\//;

/** The texts that an argument can be; nothing when it isn't written out. */
function literalsOf(node: Node | undefined): string[] | null {
  switch (node?.type) {
    case "Literal":
      return typeof node.value === "string" ? [node.value] : null;
    case "TemplateLiteral":
      return node.expressions.length === 0 ? [node.quasis[0]?.value.cooked ?? ""] : null;
    case "ConditionalExpression": {
      const [first, second] = [literalsOf(node.consequent), literalsOf(node.alternate)];
      return first && second ? [...first, ...second] : null;
    }
    default:
      return null;
  }
}

function readFile(file: string, code: string, found: Collected): void {
  const { program } = parseSync(file, code);
  const folder = file.split("/")[1] ?? "";
  new Visitor({
    CallExpression({ callee, arguments: [first], start }) {
      const name = callee.type === "MemberExpression" && !callee.computed ? callee.property : callee;
      if (name.type !== "Identifier" || name.name !== "_") {
        return;
      }
      const place = `${file}:${code.slice(0, start).split("\n").length}`;
      const literals = literalsOf(first);
      if (literals === null) {
        found.faults.push(`${place}: write the text itself into _("…"), or it is in no catalog`);
      }
      found.texts.push(...(literals ?? []).map((text) => ({ text, folder, place })));
    },
  }).visit(program);
}

/** Every text that the code passes to the translator. */
export function collectTexts(root: string): Collected {
  const found: Collected = { texts: [], faults: [] };
  for (const path of readdirSync(`${root}/src`, { recursive: true, encoding: "utf8" }).sort()) {
    const file = `src/${path.replaceAll("\\", "/")}`;
    if (!/\.tsx?$/.test(file) || /\.(test|d)\.tsx?$/.test(file) || OWN_TRANSLATOR.test(file)) {
      continue;
    }
    const code = readFileSync(`${root}/${file}`, "utf8");
    if (/\b_\(/.test(code)) {
      readFile(file, code, found);
    }
  }
  return found;
}
