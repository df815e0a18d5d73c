import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import type { Message } from "../../src/core/i18n/types.ts";
import type { Sources } from "./catalogs.ts";
import { argumentsOf, parseMessage } from "./message.ts";

function parseOr(source: string, fallback: string): Message {
  try {
    return parseMessage(source);
  } catch {
    return fallback;
  }
}

function write(path: string, messages: Record<string, Message>): void {
  const code = `export default ${JSON.stringify(messages, null, 1)};\n`;
  if (existsSync(path) && readFileSync(path, "utf8") === code) {
    return;
  }
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, code);
}

/**
 * Writes the catalogs that the app loads. The English one holds only what doesn't stand in the code as it is shown:
 * plurals and rewordings. A text that has no Arabic yet shows in English.
 */
export function compileCatalogs(folder: string, texts: readonly string[], sources: Sources): void {
  const english: Record<string, Message> = {};
  const arabic: Record<string, Message> = {};
  for (const text of texts) {
    const rewording = sources.rewordings[text];
    const message = parseOr(rewording ?? text, text);
    if (rewording !== undefined || argumentsOf(message).some(({ branches }) => branches)) {
      english[text] = message;
    }
    const value = sources.arabic.get(text)?.value;
    arabic[text] = value === undefined ? message : parseOr(value, text);
  }
  write(`${folder}/compiled/en.js`, english);
  write(`${folder}/compiled/ar.js`, arabic);
}
