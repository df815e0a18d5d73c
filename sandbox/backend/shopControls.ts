/*
 * Stands in for the outside events that move money: one route settles a pending order, the other
 * adds credit to a user's wallet. Both work on the desk they are given, and refusals keep their
 * status while other errors become a 500 with their message.
 */
import { Hono } from "hono";
import { readBody } from "./body.ts";
import type { Desk } from "./desk.ts";
import { settleOrder } from "./payments.ts";
import { existing, Refusal } from "./refusal.ts";
import { addCredit } from "./wallet.ts";

/** What payment providers and cash desks would do: confirm a pending payment, top a wallet up. */
export function shopControls(desk: Desk): Hono {
  const app = new Hono();
  app.onError((error) =>
    error instanceof Refusal
      ? error.toResponse()
      : Response.json({ message: error.message }, { status: 500 }),
  );

  app.post("/sandbox/orders/:order/settle", (context) =>
    context.json(settleOrder(desk, context.req.param("order"))),
  );

  app.post("/sandbox/wallets/:user/credits", async (context) => {
    // Looked up before the body is read, so an unknown user gives 404 even when the amount is
    // wrong too.
    const user = existing(desk.store.users.get(context.req.param("user")), "The user");
    const { value } = await readBody(context);
    if (typeof value !== "number" || value <= 0) {
      throw new Refusal(400, { value: ["An amount above 0 is needed"] });
    }
    addCredit(desk, user.externalID, value);
    return context.body(null, 204);
  });

  return app;
}
