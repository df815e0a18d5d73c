import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { appScreens } from "./appScreens.ts";
import { feePages } from "./fee.ts";
import { helpPages } from "./help.ts";
import { marketPages } from "./market.ts";
import { paymentPages } from "./payment.ts";

/** The marketplace's web pages that the app opens in web views and browsers. */
export function siteRoutes(sandbox: Sandbox): Hono {
  const app = new Hono();
  app.route("/", appScreens());
  app.route("/", helpPages(sandbox));
  app.route("/", feePages(sandbox));
  app.route("/", paymentPages(sandbox));
  app.route("/", marketPages(sandbox));
  return app;
}
