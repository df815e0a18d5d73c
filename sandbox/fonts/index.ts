import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { Hono } from "hono";

const folder = dirname(
  createRequire(import.meta.url).resolve("@fontsource/ibm-plex-sans-arabic/package.json"),
);

/** To stand first in a page's styles, which can then ask for the app's typeface by the name below. */
export const FONT_FACES = `@import "/fonts/400.css"; @import "/fonts/600.css";`;
export const TYPEFACE = `"IBM Plex Sans Arabic", system-ui, sans-serif`;

/** For a provider's script that draws into a page of the app's: makes the typeface known there. */
export const LOAD_FONT_FACES = `{
    const faces = document.createElement("link");
    faces.rel = "stylesheet";
    faces.href = new URL("/fonts/400.css", document.currentScript.src);
    document.head.append(faces);
  }`;

/** The app's typeface for the pages that it opens. */
export function fontRoutes(): Hono {
  const app = new Hono();
  const serve = (path: string, type: string) =>
    app.get(path, async (context) => {
      const file = await readFile(join(folder, context.req.path.replace("/fonts/", ""))).catch(() => null);
      return file
        ? context.body(new Uint8Array(file), 200, {
            "content-type": type,
            "cache-control": "max-age=86400",
            "access-control-allow-origin": "*",
          })
        : context.notFound();
    });
  serve("/fonts/:name{[0-9]+\\.css}", "text/css; charset=utf-8");
  serve("/fonts/files/:name{[\\w-]+\\.woff2}", "font/woff2");
  return app;
}
