import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import type { DisturbanceRule } from "../search/types.ts";
import type { SwitchRule } from "./switches.ts";

const ACTIONS = new Set(["fail", "cut", "lose", "hang", "delay"]);

/**
 * /sandbox/switches: GET lists rules and values, DELETE clears all.
 * POST /sandbox/switches/rules adds a rule, DELETE /sandbox/switches/rules/{id} removes it.
 * POST /sandbox/switches/search slows, fails or hangs the next searches; DELETE ends that.
 * PUT /sandbox/switches/{name} sets a named switch to the JSON value in the body (null: off).
 */
export function switchRoutes(sandbox: Sandbox): Hono {
  const { switches, search } = sandbox;
  const app = new Hono();
  app.get("/sandbox/switches", (context) =>
    context.json({ rules: switches.rules(), values: switches.values() }),
  );
  app.delete("/sandbox/switches", (context) => {
    switches.reset();
    search.calm();
    return context.body(null, 204);
  });
  app.post("/sandbox/switches/rules", async (context) => {
    const rule = await context.req.json<SwitchRule>();
    if (!ACTIONS.has(rule.action)) {
      return context.json({ message: `action must be one of ${[...ACTIONS].join(", ")}` }, 400);
    }
    return context.json(switches.addRule(rule), 201);
  });
  app.delete("/sandbox/switches/rules/:id", (context) =>
    switches.removeRule(context.req.param("id"))
      ? context.body(null, 204)
      : context.json({ message: "No such rule" }, 404),
  );
  app.post("/sandbox/switches/search", async (context) => {
    search.disturb(await context.req.json<DisturbanceRule>());
    return context.body(null, 204);
  });
  app.delete("/sandbox/switches/search", (context) => {
    search.calm();
    return context.body(null, 204);
  });
  app.put("/sandbox/switches/:name", async (context) => {
    switches.set(context.req.param("name"), await context.req.json());
    return context.body(null, 204);
  });
  return app;
}
