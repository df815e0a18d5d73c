/*
 * Builds the backend as one Hono app around a single desk, which the route groups, the search
 * index watchers and the control routes share. The watchers are set up before the first route, so
 * they are in place when requests start to change the store. The groups are gathered in one inner
 * app that is mounted at two paths; the test and control routes sit beside it and are mounted
 * once.
 */
import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { accountRoutes } from "./accountRoutes.ts";
import { addressRoutes } from "./addressRoutes.ts";
import { adPageRoutes } from "./adPageRoutes.ts";
import { agencyRoutes } from "./agencyRoutes.ts";
import { businessRoutes } from "./businessRoutes.ts";
import { catalogueRoutes } from "./catalogueRoutes.ts";
import { creditRoutes } from "./creditRoutes.ts";
import { closeAdsOfDeactivatedUsers } from "./deactivation.ts";
import { deliveryRoutes } from "./deliveryRoutes.ts";
import { Desk } from "./desk.ts";
import { listingRoutes } from "./listings.ts";
import { memoryRoutes } from "./memoryRoutes.ts";
import { packageRoutes } from "./packageRoutes.ts";
import { Refusal } from "./refusal.ts";
import { publishDocuments } from "./searchIndexes.ts";
import { shopControls } from "./shopControls.ts";
import { testRoutes } from "./testRoutes.ts";
import { userRoutes } from "./userRoutes.ts";
import { reviewerControls, verificationRoutes } from "./verification.ts";
import { welcomeNewPhones } from "./welcomeGift.ts";

const GROUPS = [
  listingRoutes,
  adPageRoutes,
  catalogueRoutes,
  userRoutes,
  verificationRoutes,
  accountRoutes,
  memoryRoutes,
  packageRoutes,
  deliveryRoutes,
  addressRoutes,
  agencyRoutes,
  businessRoutes,
  creditRoutes,
];

/** The backend platform's REST API; also under /fallback/1 and so on, the addresses that the app turns to when the first one fails. */
export function backendRoutes(sandbox: Sandbox): Hono {
  const desk = new Desk(sandbox);
  publishDocuments(desk);
  welcomeNewPhones(desk);
  closeAdsOfDeactivatedUsers(desk);

  const api = new Hono();
  // A refusal keeps its own status and body; another error is logged and answered with a general
  // 500, so its message stays out of the response.
  api.onError((error) => {
    if (error instanceof Refusal) {
      return error.toResponse();
    }
    console.error(error);
    return Response.json({ message: "The server failed" }, { status: 500 });
  });
  // Hono copies an inner app's routes at the moment it is mounted, so the groups must be added
  // before api is.
  for (const group of GROUPS) {
    api.route("/", group(desk));
  }

  const app = new Hono();
  // Registered ahead of the routes because Hono runs handlers in that order. A JSON 404, such as
  // that of a missing row, passes through; Hono's plain-text one is replaced.
  app.use("/api/*", async (context, next) => {
    await next();
    if (context.res.status === 404 && !context.res.headers.get("content-type")?.includes("json")) {
      context.res = Response.json({ message: "There is no such address" }, { status: 404 });
    }
  });
  app.route("/", api);
  app.route("/fallback/:address", api);
  app.route("/", testRoutes(desk));
  app.route("/", shopControls(desk));
  app.route("/", reviewerControls(desk));
  return app;
}
