import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { overviewPage, requestsPage } from "./pages.ts";

/**
 * GET /sandbox is a page that names everything that can be read and switched.
 * GET /sandbox/requests?path=… lists what the services were asked, in a browser as a page; DELETE empties the list.
 */
export function consoleRoutes({ requests, switches }: Sandbox): Hono {
  const app = new Hono();
  app.get("/sandbox", async (context) => context.html(await overviewPage(switches.values())));
  app.get("/sandbox/requests", async (context) => {
    const path = context.req.query("path") ?? "";
    const found = requests.list(path);
    return context.req.header("accept")?.includes("text/html")
      ? context.html(await requestsPage(found, path))
      : context.json(found);
  });
  app.delete("/sandbox/requests", (context) => {
    requests.clear();
    return context.body(null, 204);
  });
  return app;
}
