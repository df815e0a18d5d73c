import { readdirSync, readFileSync } from "node:fs";
import { basename } from "node:path";

export interface Sources {
  /** Arabic by English text. */
  arabic: ReadonlyMap<string, { value: string; file: string }>;
  /** Texts that show in English on Arabic screens too. */
  english: ReadonlySet<string>;
  /** English texts that read otherwise than the code writes them. */
  rewordings: Readonly<Record<string, string>>;
  faults: string[];
}

const KEY = /^\s*("(?:[^"\\]|\\.)*")\s*:/gm;

function readTable(path: string, faults: string[]): Record<string, string> {
  const source = readFileSync(path, "utf8");
  try {
    const table: Record<string, string> = JSON.parse(source);
    const keys = Array.from(source.matchAll(KEY), ([, key]) => String(key));
    const twice = keys.filter((key, index) => keys.indexOf(key) !== index);
    faults.push(...twice.map((key) => `${basename(path)}: ${key} stands twice`));
    return table;
  } catch (error) {
    faults.push(`${basename(path)}: ${error instanceof Error ? error.message : error}`);
    return {};
  }
}

export function readSources(folder: string): Sources {
  const faults: string[] = [];
  const arabic = new Map<string, { value: string; file: string }>();
  for (const file of readdirSync(`${folder}/ar`).sort()) {
    for (const [text, value] of Object.entries(readTable(`${folder}/ar/${file}`, faults))) {
      const other = arabic.get(text);
      if (other && other.value !== value) {
        faults.push(`${file}: "${text}" reads "${value}", but "${other.value}" in ${other.file}`);
      }
      arabic.set(text, { value, file });
    }
  }
  const english: string[] = JSON.parse(readFileSync(`${folder}/english.json`, "utf8"));
  const rewordings = readTable(`${folder}/rewordings.json`, faults);
  return { arabic, english: new Set(english), rewordings, faults };
}
