import { expect, test } from "vitest";
import { links } from "./index.ts";
import { classify } from "./schemes.ts";

test.each([
  ["https://vendoro.example/en/ad/1", "page"],
  ["tel:+96170123456", "app"],
  ["market://details?id=com.vendoro.app", "app"],
  ["javascript:alert(1)", "refused"],
  ["JaVaScRiPt:alert(1)", "refused"],
  ["data:text/html,<script>alert(1)</script>", "refused"],
  ["file:///etc/passwd", "refused"],
  ["intent://scan/#Intent;end", "refused"],
  ["/relative", "refused"],
  ["", "refused"],
])("%s is for: %s", async (url, kind) => {
  expect(classify(url)).toBe(kind);
  if (kind === "refused") {
    await expect(links.open(url)).rejects.toThrow("No app opens this address");
  }
});
