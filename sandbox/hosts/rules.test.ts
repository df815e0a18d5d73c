import { readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { HOSTS } from "./rules.ts";

const rows = readFileSync(join(import.meta.dirname, "../../docs/deploying.md"), "utf8")
  .split("\n")
  .map((line) =>
    line
      .split("|")
      .slice(1, -1)
      .map((cell) => cell.trim()),
  );

test.each(Object.entries(HOSTS).filter(([, { methods }]) => methods))(
  "the guide tells the owner of %s all that the app needs there",
  (_name, { setting = "the uploads' bucket", methods = [], headers = [], exposes = [], takesCookies }) => {
    const cells = [
      setting,
      methods.join(", "),
      headers.join(", "),
      exposes.join(", "),
      takesCookies ? "yes" : "",
    ];
    expect(rows).toContainEqual(cells);
  },
);
