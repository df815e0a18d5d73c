import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import type { ChatControls } from "./controls.ts";
import { checkClient, readLogin } from "./login.ts";
import { optional, Refusal, readChoice, readFields, readFlag, readText, readWhole } from "./refusal.ts";

const STATUSES: Record<string, number> = { bad_request: 400, unauthorized: 401, resource_not_found: 404 };

/** The receipts of an app that has no socket, and the switches under /sandbox/chat. */
export function chatRoutes(sandbox: Sandbox, controls: ChatControls): Hono {
  const app = new Hono();
  app.onError((error) => {
    const refusal =
      error instanceof SyntaxError ? new Refusal("bad_request", "JSON is expected") : Refusal.from(error);
    return Response.json({ error: refusal.toDTO() }, { status: STATUSES[refusal.data.code] ?? 500 });
  });

  app.post("/api/receipts/send/", async ({ req, json }) => {
    checkClient(req.query());
    const accessToken = req.header("authorization")?.match(/^Bearer (.+)/)?.[1];
    const { userXID } = readLogin(sandbox, { accessToken, idToken: req.header("x-id-token") });
    return json(controls.call(userXID, "send_receipts", await req.json()));
  });

  app.post("/sandbox/chat/call", async ({ req, json }) => {
    const order = await req.json();
    return json(
      controls.callByName(readText(order, "userXID"), readText(order, "name"), readFields(order, "request")),
    );
  });
  app.post("/sandbox/chat/drop", async ({ req, body }) => {
    const order = await req.json();
    controls.drop(readText(order, "userXID"), readChoice(order, "how", ["close", "silent", "expire"]));
    return body(null, 204);
  });
  app.post("/sandbox/chat/fault", async ({ req, body }) => {
    const order = await req.json();
    controls.faults.add({
      userXID: readText(order, "userXID"),
      name: readText(order, "name"),
      code: optional(readText, order, "code"),
      delay: optional(readWhole, order, "delay"),
      silent: optional(readFlag, order, "silent"),
      times: optional(readWhole, order, "times"),
    });
    return body(null, 204);
  });
  app.delete("/sandbox/chat/fault", ({ body }) => {
    controls.faults.clear();
    return body(null, 204);
  });
  app.post("/sandbox/chat/echo", async ({ req, body }) => {
    controls.setEcho(readChoice(await req.json(), "order", ["after", "before", "never"]));
    return body(null, 204);
  });
  app.get("/sandbox/chat/log", ({ req, json }) => json(controls.log(req.query("user"))));
  return app;
}
