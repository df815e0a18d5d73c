import { Hono } from "hono";
import { KNOWN_PEOPLE, SAMPLE_PASSWORD } from "../store/sample/people.ts";
import { readBody } from "./body.ts";
import type { Desk } from "./desk.ts";
import { existing, Refusal } from "./refusal.ts";

const CHANGEABLE = {
  ads: "ads",
  users: "users",
  profiles: "profiles",
  purchases: "purchases",
  deliveryOrders: "deliveryOrders",
} as const;

const isTable = (name: string): name is keyof typeof CHANGEABLE => name in CHANGEABLE;

/**
 * For tests and for people who try the app:
 * GET /sandbox/people lists the accounts that are always there, with the password of all.
 * GET /sandbox/data/{table}/{key} reads a record, PATCH changes fields of it.
 */
export function testRoutes({ store }: Desk): Hono {
  const app = new Hono();
  app.onError((error) =>
    error instanceof Refusal
      ? error.toResponse()
      : Response.json({ message: error.message }, { status: 500 }),
  );

  app.get("/sandbox/people", (context) =>
    context.json({
      password: SAMPLE_PASSWORD,
      people: Object.entries(KNOWN_PEOPLE).map(([role, known]) => {
        const user = store.users.find(({ name }) => name === known.name);
        return {
          role,
          name: user?.name,
          email: user?.email,
          phoneNumber: user?.phoneNumber,
          externalID: user?.externalID,
        };
      }),
    }),
  );

  app.get("/sandbox/data/:table/:key", (context) => {
    const name = context.req.param("table");
    return context.json(
      existing(isTable(name) ? store[name].get(context.req.param("key")) : null, "The record"),
    );
  });

  app.patch("/sandbox/data/:table/:key", async (context) => {
    const name = context.req.param("table");
    const key = context.req.param("key");
    const changes = await readBody(context);
    return context.json(existing(isTable(name) ? store[name].update(key, changes) : null, "The record"));
  });

  return app;
}
