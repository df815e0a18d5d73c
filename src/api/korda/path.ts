import { AppError, AppErrorName } from "src/core";

function toSegment(value: string | number): string {
  const text = String(value);
  if (text === "." || text === "..") {
    throw new AppError("Not found", { name: AppErrorName.NOT_FOUND });
  }
  return encodeURIComponent(text);
}

/** Builds a path in which each value is one segment: identifiers also come from links that anybody can write. */
export function path(literals: TemplateStringsArray, ...values: (string | number)[]): string {
  return literals.reduce((built, literal, index) => built + toSegment(values[index - 1] ?? "") + literal);
}
