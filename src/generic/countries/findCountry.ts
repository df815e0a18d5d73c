import { Countries } from "./countries";

const simplify = (text: string) => text.normalize("NFD").replace(/\p{M}/gu, "").toLocaleLowerCase();

/** The first country from that row on, or else from the top, whose name begins with the text. */
export function findCountry(text: string, firstRow: number, language: string): number | null {
  const start = simplify(text);
  const rows = Countries.flatMap(({ name }, row) =>
    simplify(name[language] ?? "").startsWith(start) ? [row] : [],
  );
  return rows.find((row) => row >= firstRow) ?? rows[0] ?? null;
}
