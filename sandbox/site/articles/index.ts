import type { Language } from "../../backend/language.ts";
import { escapeHTML } from "../layout.ts";
import { ARABIC } from "./arabic.ts";
import { ENGLISH } from "./english.ts";

interface Article {
  slug: string;
  title: string;
  content: string;
}

function toHTML(line: string): string {
  if (line.startsWith("## ")) {
    return `<h2>${escapeHTML(line.slice(3))}</h2>`;
  }
  if (line.startsWith("- ")) {
    return `<ul><li>${escapeHTML(line.slice(2))}</li></ul>`;
  }
  if (line.startsWith("| ")) {
    const cells = line.slice(2).split(" | ");
    return `<table><tr>${cells.map((cell) => `<td>${escapeHTML(cell)}</td>`).join("")}</tr></table>`;
  }
  return `<p>${escapeHTML(line)}</p>`;
}

/** "# slug: title" begins an article; "##", "-" and "|" lines are headings, points and table rows. */
function read(text: string): Article[] {
  return text
    .split(/^# /m)
    .slice(1)
    .map((part) => {
      const [first = "", ...lines] = part.trim().split("\n");
      const [slug = "", title = ""] = first.split(": ");
      const content = lines
        .filter(Boolean)
        .map(toHTML)
        .join("")
        .replaceAll("</ul><ul>", "")
        .replaceAll("</table><table>", "");
      return { slug, title, content };
    });
}

const ARTICLES: Record<Language, Article[]> = { en: read(ENGLISH), ar: read(ARABIC) };

export const articlesIn = (language: Language): Article[] => ARTICLES[language];
