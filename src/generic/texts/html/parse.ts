import { Parser } from "htmlparser2";

export interface HtmlElement {
  tag: string;
  attributes: Readonly<Record<string, string>>;
  children: HtmlNode[];
}
export type HtmlNode = string | HtmlElement;

/** What stands in these is never text to read. */
const UNREADABLE = new Set([
  "script",
  "style",
  "head",
  "title",
  "template",
  "iframe",
  "object",
  "noscript",
  "svg",
]);

/** Drawing follows the tree by recursion: deeper tags give their content to the one around them. */
const DEEPEST = 32;

/** Reads a text from anybody into a tree that holds nothing but texts and names. */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: "", attributes: {}, children: [] };
  const open = [root];
  let unreadable = 0;
  const parser = new Parser({
    onopentag(tag, attributes) {
      unreadable += Number(UNREADABLE.has(tag));
      if (open.length > DEEPEST) {
        open.push(open.at(-1) ?? root);
        return;
      }
      const element: HtmlElement = { tag, attributes, children: [] };
      if (unreadable === 0) {
        open.at(-1)?.children.push(element);
      }
      open.push(element);
    },
    ontext(text) {
      if (unreadable === 0) {
        open.at(-1)?.children.push(text);
      }
    },
    onclosetag(tag) {
      unreadable -= Number(UNREADABLE.has(tag));
      open.pop();
    },
  });
  parser.end(html);
  return root.children;
}

/** Turns "&amp;" and its like into their characters and leaves all else as it is. */
export const decodeCharacterReferences = (text: string): string =>
  parseHtml(text.replaceAll("<", "&lt;")).join("");
