import { expect, it } from "vitest";
import { Flow } from "./flow";
import { type HtmlNode, parseHtml } from "./parse";

it("reads nothing but what is meant to be read", () => {
  const nodes = parseHtml(
    `<p onclick="x()">Price &lt; 5 &amp; up<script>steal()</script><style>p{}</style></p><iframe>in</iframe>a < b`,
  );
  expect(nodes).toEqual([
    { tag: "p", attributes: { onclick: "x()" }, children: ["Price ", "<", " 5 ", "&", " up"] },
    "a ",
    "< b",
  ]);
});

it("keeps the words of endlessly nested tags, in a tree that can be walked", () => {
  const read = (nodes: HtmlNode[]): string =>
    nodes.map((node) => (typeof node === "string" ? node : read(node.children))).join("");
  const html = `a${"<b>".repeat(20_000)}b<script>steal()</script>c${"</b>".repeat(20_000)}d`;
  const nodes = parseHtml(html);
  expect(read(nodes)).toBe("abcd");
  expect(nodes.at(-1)).toBe("d");
});

it("begins blocks on lines of their own, without blanks or lines at either end", () => {
  const flow = new Flow();
  flow.breakLines(2);
  const parts = [flow.text("  First\n  line "), flow.text(" of two")];
  flow.breakLines(1);
  flow.breakLines(2);
  parts.push(flow.text("\n   "), flow.text(" Second"));
  flow.breakLines(2);
  expect(parts.join("")).toBe("First line of two\n\nSecond");
});
