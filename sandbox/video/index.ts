import { Hono } from "hono";
import { PLAYER_SCRIPT } from "./player.ts";

/** The video site's embedded player. Videos with an id of eleven characters play, all others fail. */
export function videoRoutes(): Hono {
  const app = new Hono();
  app.get("/sandbox/video/player.js", (context) =>
    context.body(PLAYER_SCRIPT, 200, { "content-type": "text/javascript; charset=utf-8" }),
  );
  return app;
}
