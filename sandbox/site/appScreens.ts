import { Hono } from "hono";

/** Pages that the app has screens for. Whoever opens one gets the app; only its web views show the site's own. */
export function appScreens(): Hono {
  const app = new Hono();
  for (const prefix of ["", "/en", "/ar"]) {
    for (const page of ["ad", "cars-for-sale"]) {
      app.get(`${prefix}/${page}/*`, (context, next) =>
        context.req.header("sec-fetch-dest") === "document" ? context.notFound() : next(),
      );
    }
  }
  return app;
}
