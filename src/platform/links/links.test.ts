import { expect, test } from "vitest";
import { links } from "./index.ts";

test.each([
  ["https://vendoro.example/en/ad/1", true],
  ["tel:+96170123456", true],
  ["market://details?id=com.vendoro.app", true],
  ["javascript:alert(1)", false],
  ["JaVaScRiPt:alert(1)", false],
  ["data:text/html,<script>alert(1)</script>", false],
  ["file:///etc/passwd", false],
  ["intent://scan/#Intent;end", false],
  ["/relative", false],
  ["", false],
])("%s can be opened: %s", async (url, allowed) => {
  expect(await links.canOpen(url)).toBe(allowed);
  if (!allowed) {
    await expect(links.open(url)).rejects.toThrow("No app opens this address");
  }
});
