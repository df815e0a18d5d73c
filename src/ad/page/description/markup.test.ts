import { expect, it } from "vitest";
import { toMarkup } from "./markup";

it.each([
  ["price < 500 and > 300", "price &lt; 500 and &gt; 300"],
  ["<b>new</b><br/>", "<b>new</b><br>"],
  ['<phone>1</phone><b onclick="x">', '&lt;phone&gt;1&lt;/phone&gt;&lt;b onclick="x"&gt;'],
  ["[redacted phone number] [redacted phone number]", "<phone>See</phone> [redacted phone number]"],
])("draws %s safely", (text, markup) => {
  expect(toMarkup(text, "See")).toBe(markup);
});
