import { type Context, Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";

/** A phone hands the site's addresses to the app; in a browser the app's page takes them in its query. */
export function appLinks({ origin }: Sandbox): Hono {
  const app = new Hono();
  const openApp = (context: Context) => {
    const { pathname, search } = new URL(context.req.url);
    return context.redirect(`/?link=${encodeURIComponent(origin + pathname + search)}`);
  };

  for (const prefix of ["", "/en", "/ar"]) {
    for (const page of ["profile", "companies", "edit"]) {
      app.get(`${prefix}/${page}/:rest{.+}`, openApp);
    }
    // Inside a web view the site shows the ad itself.
    app.get(`${prefix}/ad/:rest{.+}`, (context, next) =>
      context.req.header("sec-fetch-dest") === "document" ? openApp(context) : next(),
    );
  }
  return app;
}
