import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { brotliCompress } from "node:zlib";
import type { Plugin } from "vite";

/** Lays a copy at the highest compression beside each script of the app. */
export function compressAhead(): Plugin {
  return {
    name: "compress-ahead",
    applyToEnvironment: ({ name }) => name === "client",
    async writeBundle({ dir = "" }, bundle) {
      const scripts = Object.values(bundle).filter((output) => output.type === "chunk");
      await Promise.all(
        scripts.map(async ({ fileName, code }) =>
          writeFile(join(dir, `${fileName}.br`), await promisify(brotliCompress)(code)),
        ),
      );
    },
  };
}
