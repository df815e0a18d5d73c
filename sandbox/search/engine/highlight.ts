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

/** The searches for words that a query is made of. */
function readTextQueries(query: unknown): ReturnType<typeof readTextQuery>[] {
  const [name, body] = readNamed(query, "highlight_query");
  if (name === "bool") {
    return Object.values(readRecord(body, name, ["must", "should"])).flatMap((clauses) =>
      readList(clauses).flatMap(readTextQueries),
    );
  }
  return name === "multi_match"
    ? [readTextQuery(body)]
    : refuse("[highlight] here marks only what a multi_match finds");
}

/** Puts marks around what the query found in a document's own texts. */
export function createHighlighter(index: DocumentIndex, value: unknown): (source: Json) => Json {
  const settings = readRecord(value, "highlight", [
    "fields",
    "highlight_query",
    "require_field_match",
    "number_of_fragments",
  ]);
  if (settings.require_field_match !== false || settings.number_of_fragments !== 0) {
    return refuse("[highlight] here marks whole values, whatever field the query names");
  }
  const words = readTextQueries(settings.highlight_query).flatMap(({ fields, text, tolerance }) =>
    fields.flatMap((searched) => {
      const column = index.textColumn(searched);
      const typed = column?.analyzeQuery(text) ?? [];
      return typed.flatMap(({ term }) => (column ? findVariants(column, term, tolerance) : []));
    }),
  );
  const found = new Set(words.map(({ word }) => word));
  const fields = Object.keys(readRecord(settings.fields, "highlight.fields")).flatMap((field) => {
    const column = index.textColumn(field);
    return column ? [{ field, column, path: field.split(".").slice(0, -1) }] : [];
  });
  return (source) =>
    Object.fromEntries(
      fields.flatMap(({ field, column, path }) => {
        const marked = readPath(source, path)
          .filter((text) => typeof text === "string")
          .map((text) => ({ text, spans: column.analyze(text).filter(({ term }) => found.has(term)) }))
          .filter(({ spans }) => spans.length > 0)
          .map(({ text, spans }) => mark(text, spans));
        return marked.length > 0 ? [[field, marked]] : [];
      }),
    );
}
