/*
 * Cuts a list into the page that the request asks for and gives the address of the next one. A
 * page or size that is not a positive whole number is refused, while a size that is too large is
 * quietly lowered.
 */
import type { Context } from "hono";
import type { Page } from "src/domain";
import type { Desk } from "./desk.ts";
import { Refusal } from "./refusal.ts";

const LARGEST_PAGE = 100;

function readNumber(context: Context, name: string, usual: number): number {
  const text = context.req.query(name);
  const number = text === undefined ? usual : Number(text);
  if (!Number.isInteger(number) || number < 1) {
    throw new Refusal(400, { [name]: ["A positive whole number is expected"] });
  }
  return number;
}

/** The part of the rows that was asked for, with the whole address of the next one. */
export function pageOf<Row, Sent>(
  { origin }: Desk,
  context: Context,
  rows: readonly Row[],
  toDocument: (row: Row) => Sent,
  usualSize: number,
): Page<Sent> {
  const page = readNumber(context, "page", 1);
  const size = Math.min(readNumber(context, "page_size", usualSize), LARGEST_PAGE);
  // Page 3 of size 20 ends at 60 and takes rows 40 to 59.
  const end = page * size;
  // Built from the request's own address, so the other parameters carry over.
  const next = new URL(context.req.url);
  next.searchParams.set("page", String(page + 1));
  next.searchParams.set("page_size", String(size));
  return {
    results: rows.slice(end - size, end).map(toDocument),
    count: rows.length,
    next: end < rows.length ? `${origin}${next.pathname}${next.search}` : null,
  };
}
