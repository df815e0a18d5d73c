import { expect, it } from "vitest";
import { splitAtLinks, toWebAddress } from "./links";

it.each([
  ["WWW.Shop.example", "https://WWW.Shop.example"],
  ["shop.example:8080/a", "https://shop.example:8080/a"],
  ["http://shop.example/?a=1", "http://shop.example/?a=1"],
  ["javascript:alert(1)", undefined],
  [" javascript:alert(1)", undefined],
  ["data:text/html,x", undefined],
  ["file:///etc/passwd", undefined],
  ["", undefined],
])("opens %j as %j", (link, address) => expect(toWebAddress(link)).toBe(address));

it.each([
  ["See https://a.example/x?y=1, or www.b.example.", ["https://a.example/x?y=1", "www.b.example"]],
  ["(at shop.com.lb/cars)", ["shop.com.lb/cars"]],
  ["انظر https://a.example/x؟", ["https://a.example/x"]],
  ["Write to me@shop.com about 1.5 kg.Come soon", []],
  ["javascript:alert(1) https://", []],
])("finds the links of %j and loses no letter", (text, links) => {
  const pieces = splitAtLinks(text);
  expect(pieces.filter(({ isLink }) => isLink).map((piece) => piece.text)).toEqual(links);
  expect(pieces.map((piece) => piece.text).join("")).toBe(text);
});
