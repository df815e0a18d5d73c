import type { Language } from "../backend/language.ts";
import { FONT_FACES, TYPEFACE } from "../fonts/index.ts";

export const escapeHTML = (text: string) =>
  text.replace(
    /[&<>"]/g,
    (sign) => ({ "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" })[sign] ?? sign,
  );

const STYLE = `${FONT_FACES}
:root { color-scheme: light dark; --page: #f6f7f9; --card: #fff; --text: #1d2733; --soft: #5d6b7a; --line: #e1e5ea; --accent: #c62828; --on-accent: #fff; }
@media (prefers-color-scheme: dark) { :root { --page: #14181d; --card: #1e242b; --text: #eef1f4; --soft: #a5b1bd; --line: #333c46; --accent: #ff8a80; --on-accent: #2b0907; } }
* { box-sizing: border-box; }
body { margin: 0; background: var(--page); color: var(--text); font: 16px/1.6 ${TYPEFACE}; }
header.site { background: var(--card); border-block-end: 1px solid var(--line); padding: 12px 20px; display: flex; justify-content: space-between; align-items: center; }
header.site a { color: inherit; text-decoration: none; font-weight: 700; font-size: 20px; padding: 8px 0; }
header.site a.language { font-size: 14px; font-weight: 500; color: var(--soft); }
main { max-width: 720px; margin: 0 auto; padding: 24px 20px 56px; }
h1 { font-size: 26px; line-height: 1.25; margin: 0 0 16px; } h2 { font-size: 19px; margin: 28px 0 8px; }
a { color: var(--accent); } p { margin: 0 0 12px; } .soft { color: var(--soft); }
.cards { display: grid; grid-template-columns: repeat(auto-fill, minmax(140px, 1fr)); gap: 12px; padding: 0; list-style: none; }
.card { display: block; background: var(--card); border: 1px solid var(--line); border-radius: 12px; overflow: hidden; text-decoration: none; color: inherit; height: 100%; }
.card img, .card .picture { display: block; width: 100%; aspect-ratio: 4 / 3; object-fit: cover; background: var(--line); } .card div { padding: 8px 10px 12px; } .card strong { display: block; font-size: 14px; font-weight: 400; line-height: 1.35; }
.price { color: var(--accent); font-weight: 700; }
.chips { display: flex; gap: 8px; margin: 16px 0; overflow-x: auto; scrollbar-width: none; } .chips > * { padding: 10px 12px; border: 1px solid var(--line); border-radius: 22px; background: var(--card); color: inherit; font-size: 14px; white-space: nowrap; text-decoration: none; outline-offset: -3px; } .chips strong { background: var(--text); color: var(--page); }
table { width: 100%; border-collapse: collapse; background: var(--card); border-radius: 12px; overflow: hidden; } th, td { text-align: start; padding: 10px 14px; border-block-end: 1px solid var(--line); }
form, .panel { background: var(--card); border: 1px solid var(--line); border-radius: 12px; padding: 18px; display: grid; gap: 14px; }
label { display: grid; gap: 6px; font-weight: 500; } .choice { display: flex; align-items: center; gap: 12px; min-height: 44px; }
input:not([type=radio], [type=checkbox]), textarea, select { font: inherit; color: inherit; background: var(--page); border: 1px solid var(--line); border-radius: 8px; padding: 11px 12px; width: 100%; } input[type=radio], input[type=checkbox] { flex: none; width: 22px; height: 22px; accent-color: var(--accent); }
button, .button { font: inherit; font-weight: 600; min-height: 48px; border: 0; border-radius: 10px; background: var(--accent); color: var(--on-accent); padding: 12px 20px; cursor: pointer; text-align: center; text-decoration: none; }
button.quiet { background: none; color: var(--text); border: 1px solid var(--line); padding-inline: 8px; } .buttons { display: grid; grid-auto-flow: column; grid-auto-columns: 1fr; gap: 10px; }
:focus-visible { outline: 3px solid var(--accent); outline-offset: 2px; }
.row { display: flex; justify-content: space-between; gap: 16px; } .row > :last-child { white-space: nowrap; } .total { font-weight: 700; font-size: 19px; border-block-start: 1px solid var(--line); padding-block-start: 12px; }
[role=alert] { color: var(--accent); font-weight: 600; }`;

export interface PageOptions {
  language: Language;
  title: string;
  content: string;
  /** The same page in the other language. */
  otherLanguage?: string;
  hideHeader?: boolean;
}

export function renderPage({ language, title, content, otherLanguage, hideHeader }: PageOptions): string {
  const isArabic = language === "ar";
  const header = hideHeader
    ? ""
    : `<header class="site"><a href="/help/${language}">Vendoro</a>${
        otherLanguage
          ? `<a class="language" href="${otherLanguage}" lang="${isArabic ? "en" : "ar"}">${isArabic ? "English" : "العربية"}</a>`
          : ""
      }</header>`;
  return `<!doctype html>
<html lang="${language}" dir="${isArabic ? "rtl" : "ltr"}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="/favicon.svg">
<title>${escapeHTML(title)} · Vendoro</title>
<style>${STYLE}</style>
</head>
<body>${header}<main><h1>${escapeHTML(title)}</h1>${content}</main></body>
</html>`;
}
