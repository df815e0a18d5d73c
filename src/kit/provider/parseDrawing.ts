const SVG = /<svg([^>]*)>([\s\S]*)<\/svg>/;
const ATTRIBUTE = /([\w:-]+)="([^"]*)"/g;

const inCamelCase = (name: string) => name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());

export interface ParsedDrawing {
  attributes: Readonly<Record<string, string>>;
  body: string;
}

export function parseDrawing(svg: string): ParsedDrawing {
  const [, head = "", body = ""] = SVG.exec(svg) ?? [];
  const attributes = [...head.matchAll(ATTRIBUTE)]
    .filter(([, name]) => !name?.startsWith("xmlns"))
    .map(([, name = "", value]) => [inCamelCase(name), value]);
  return { attributes: Object.fromEntries(attributes), body };
}
