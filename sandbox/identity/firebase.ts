import { Hono } from "hono";
import type { IdentityServer } from "./server.ts";

const LIFE = "3600";

/** Firebase's own authentication service: it takes the identity server's custom tokens. */
export function firebaseRoutes({ sessions }: IdentityServer): Hono {
  const refuse = (message: string) => Response.json({ error: { code: 400, message } }, { status: 400 });
  const app = new Hono();
  app.post("/v1/token", async (context) => {
    const { refresh_token } = await context.req.parseBody();
    const tokens = sessions.exchangeFirebaseToken("firebaseRefresh", String(refresh_token));
    return tokens
      ? context.json({ id_token: tokens.idToken, refresh_token: tokens.refreshToken, expires_in: LIFE })
      : refuse("INVALID_REFRESH_TOKEN");
  });
  app.post("/v1/:method", async (context) => {
    if (context.req.param("method") !== "accounts:signInWithCustomToken") {
      return context.notFound();
    }
    const { token } = await context.req.json<{ token?: string }>();
    const tokens = sessions.exchangeFirebaseToken("firebase", token ?? "");
    return tokens ? context.json({ ...tokens, expiresIn: LIFE }) : refuse("INVALID_CUSTOM_TOKEN");
  });
  return app;
}
