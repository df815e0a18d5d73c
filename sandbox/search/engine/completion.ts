import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { type Json, readInteger, readRecord, readText } from "./read.ts";

const DEFAULT_SIZE = 5;

interface Option {
  text: string;
  _index: string;
  _id: string;
  _score: number;
  _source?: Json;
}

/** The heaviest completions that begin with the text, one for each document. */
function complete(
  index: DocumentIndex,
  value: unknown,
  toSource: (source: Json) => Json | undefined,
): Json[] {
  const { prefix, completion } = readRecord(value, "suggest", ["prefix", "completion"]);
  const { field, size } = readRecord(completion, "completion", ["field", "size"]);
  const text = readText(prefix, "suggest.prefix");
  const column = index.column(String(field));
  if (!Array.isArray(column)) {
    return refuse(`Field [${field}] is not a completion suggest field`, "illegal_argument_exception");
  }
  const typed = index.completionKey(index.completionAnalyzer(String(field)), text);
  const found = column
    .filter(({ document, key }) => typed !== "" && key.startsWith(typed) && index.live.has(document))
    .sort((one, other) => other.weight - one.weight || (one.key < other.key ? -1 : 1));
  const seen = new Set<number>();
  const options: Option[] = [];
  for (const entry of found) {
    if (!seen.has(entry.document) && options.length < readInteger(size, "completion.size", DEFAULT_SIZE)) {
      seen.add(entry.document);
      const { id, source } = index.getDocument(entry.document);
      options.push({
        text: entry.text,
        _index: index.name,
        _id: id,
        _score: entry.weight,
        _source: toSource(source),
      });
    }
  }
  return [{ text, offset: 0, length: text.length, options }];
}

export function suggest(
  index: DocumentIndex,
  suggesters: unknown,
  toSource: (source: Json) => Json | undefined,
): Json {
  return Object.fromEntries(
    Object.entries(readRecord(suggesters, "suggest")).map(([name, value]) => [
      name,
      complete(index, value, toSource),
    ]),
  );
}
