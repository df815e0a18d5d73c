import { type Context, Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import type { PushServer } from "./pushServer.ts";
import { isPushService, type PushMessage } from "./types.ts";

interface PushOrder extends Partial<Omit<PushMessage, "id">> {
  /** The external identifier or e-mail address of whose devices get it; absent: all devices. So it is with the service. */
  user?: string;
}

const refuse = (context: Context, message: string, status: 400 | 401 | 404 = 400) =>
  context.json({ message }, status);

/** The callable function that registers a device for whoever is signed in to Firebase. */
function registerDevice({ identity }: Sandbox, push: PushServer) {
  return async (context: Context) => {
    const idToken = context.req.header("authorization")?.replace(/^Bearer /, "");
    const session = idToken === undefined ? null : identity.readFirebaseToken(idToken);
    if (idToken !== undefined && session === null) {
      return context.json({ error: { message: "Unauthenticated", status: "UNAUTHENTICATED" } }, 401);
    }
    const { data } = await context.req.json<{ data?: { language?: string; HMSToken?: string } }>();
    const token = data?.HMSToken ?? context.req.header("firebase-instance-id-token");
    if (!token || typeof data?.language !== "string") {
      return context.json({ error: { message: "Bad Request", status: "INVALID_ARGUMENT" } }, 400);
    }
    push.devices.put({
      // A phone with the real messaging service brings a token that the sandbox has never seen.
      id: token,
      service: data.HMSToken ? "pushKit" : "fcm",
      language: data.language,
      userExternalID: session?.userExternalID ?? null,
    });
    return context.json({ result: null });
  };
}

/** The backend keeps what it notifies people of. */
function keepNotification({ store, origin }: Sandbox, order: PushOrder, users: ReadonlySet<string>): void {
  const { title, body } = order.notification ?? {};
  const text = body || title;
  if (!text) {
    return;
  }
  for (const userExternalID of users) {
    store.notifications.put({
      id: store.nextID(),
      userExternalID,
      text: { en: text, ar: text },
      image: null,
      url: order.data?.url ?? origin,
      createdAt: Math.floor(Date.now() / 1000),
      viewedAt: null,
      readAt: null,
    });
  }
}

/** An address that starts the page as a tap on the message starts the app. */
function createAddress(origin: string, { id, service }: PushMessage): string {
  return `${origin}/?push=${id}${service === "pushKit" ? "&services=hms" : ""}`;
}

/**
 * POST /sandbox/push sends a message: {notification: {title, body}, data: {url, type, …}, user, service}. Its answer names
 * the address that starts the app from the message, and the one that only runs its background handler.
 * GET /sandbox/push lists devices and messages.
 */
export function pushRoutes(sandbox: Sandbox, push: PushServer): Hono {
  const app = new Hono();
  app.post("/push/:service/tokens", async (context) => {
    const service = context.req.param("service");
    const { device } = await context.req.json<{ device?: unknown }>();
    return isPushService(service) && typeof device === "string"
      ? context.json({ token: push.createToken(service, device) })
      : refuse(context, "A device is expected");
  });
  app.get("/push/messages/:id", (context) => {
    const message = push.message(context.req.param("id"));
    return message ? context.json(message) : refuse(context, "There is no such message", 404);
  });
  app.post("/functions/europe-west1/registerDevice", registerDevice(sandbox, push));

  app.get("/sandbox/push", (context) =>
    context.json({
      devices: push.devices.all().map((device) => ({ ...device, isConnected: push.isConnected(device.id) })),
      messages: push.messages(),
    }),
  );
  app.post("/sandbox/push", async (context) => {
    const order = await context.req.json<PushOrder>();
    const { user: wanted, service: wantedService, ...message } = order;
    const { users } = sandbox.store;
    const user = wanted === undefined ? null : (users.get(wanted) ?? users.findByEmail(wanted));
    if (user === undefined) {
      return refuse(context, "There is no such user", 404);
    }
    const devices = push.devices.filter(
      ({ userExternalID, service }) =>
        (user === null || userExternalID === user.externalID) && service === (wantedService ?? service),
    );
    const service = wantedService ?? devices.at(-1)?.service ?? "fcm";
    if (!isPushService(service)) {
      return refuse(context, 'service must be "fcm" or "pushKit"');
    }
    const receivers = user
      ? [user.externalID]
      : devices.flatMap(({ userExternalID }) => userExternalID ?? []);
    keepNotification(sandbox, order, new Set(receivers));
    const sent = push.send({ ...message, service }, devices);
    const address = createAddress(sandbox.origin, sent);
    return context.json({ id: sent.id, address, headlessAddress: `${address}&headless=1` }, 201);
  });
  return app;
}
