import { readdirSync } from "node:fs";
import { expect, test } from "vitest";

const services = readdirSync(import.meta.dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && entry.name !== "browser")
  .map((entry) => entry.name);

test.each(services)("%s loads where there is no page", async (service) => {
  expect(Object.keys(await import(`./${service}/index.ts`))).not.toHaveLength(0);
});
