import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { type Json, readList, readNamed, readRecord } from "./read.ts";
import { findVariants, readTextQuery } from "./textQuery.ts";

/** The values under a path, through lists. */
function readPath(value: unknown, path: readonly string[]): unknown[] {
  const [name, ...rest] = path;
  return readList(value).flatMap((entry) =>
    name === undefined ? [entry] : readPath((entry as Json | null | undefined)?.[name], rest),
  );
}

function mark(text: string, spans: readonly { start: number; end: number }[]): string {
  const merged: { start: number; end: number }[] = [];
  for (const span of [...spans].sort((one, other) => one.start - other.start)) {
    const last = merged.at(-1);
    if (last && span.start <= last.end) {
      last.end = Math.max(last.end, span.end);
    } else {
      merged.push({ ...span });
    }
  }
  return merged.reduceRight(
    (marked, { start, end }) =>
      `${marked.slice(0, start)}<em>${marked.slice(start, end)}</em>${marked.slice(end)}`,
    text,
  );
}

/** Puts marks around what the query found in a document's own texts. */
export function createHighlighter(index: DocumentIndex, value: unknown): (source: Json) => Json {
  const settings = readRecord(value, "highlight", [
    "fields",
    "highlight_query",
    "require_field_match",
    "number_of_fragments",
  ]);
  const [name, body] = readNamed(settings.highlight_query, "highlight_query");
  if (
    name !== "multi_match" ||
    settings.require_field_match !== false ||
    settings.number_of_fragments !== 0
  ) {
    return refuse("[highlight] here marks whole values by a multi_match of any field");
  }
  const query = readTextQuery(body);
  const fields = Object.keys(readRecord(settings.fields, "highlight.fields")).map((field) => {
    const column = index.textColumn(field);
    const words = query.fields.flatMap((searched) => {
      const searchedColumn = index.textColumn(searched);
      return searchedColumn
        .analyzeQuery(query.text)
        .flatMap(({ term }) => findVariants(searchedColumn, term, query.tolerance).map(({ word }) => word));
    });
    return { field, column, words: new Set(words), path: field.split(".").slice(0, -1) };
  });
  return (source) =>
    Object.fromEntries(
      fields.flatMap(({ field, column, words, path }) => {
        const marked = readPath(source, path)
          .filter((text) => typeof text === "string")
          .map((text) => ({ text, spans: column.analyze(text).filter(({ term }) => words.has(term)) }))
          .filter(({ spans }) => spans.length > 0)
          .map(({ text, spans }) => mark(text, spans));
        return marked.length > 0 ? [[field, marked]] : [];
      }),
    );
}
