import { readFileSync } from "node:fs";
import { join } from "node:path";
import { Hono } from "hono";
import { parse } from "hono/utils/cookie";
import { bucketRoutes } from "./bucket.ts";
import { firebaseRoutes } from "./firebase.ts";
import { grantRoutes } from "./grants.ts";
import { linkRoutes } from "./linkRoutes.ts";
import { guardOrigins } from "./origins.ts";
import { sentMessagesPage } from "./pages.ts";
import { passwordlessRoutes } from "./passwordless.ts";
import { profileRoutes } from "./profile.ts";
import { providerRoutes } from "./providerRoutes.ts";
import { REALM_PATH } from "./realm.ts";
import { answerRefusals } from "./refusal.ts";
import { createServer, type IdentityServer } from "./server.ts";
import { siteSessionRoutes } from "./siteSession.ts";
import { knowDevice, textMessageRoutes } from "./textMessages.ts";
import { textsFor } from "./texts.ts";
import type { Identity, IdentityOptions, SandboxSession } from "./types.ts";
import { WebLogins } from "./webLogins.ts";
import { webLoginRoutes } from "./webRoutes.ts";

const ACCESS_TOKEN_COOKIE = "kc_access_token";
const CALLBACK_PAGE = readFileSync(join(import.meta.dirname, "../../public/loginCallback.html"), "utf8");

function realmRoutes(server: IdentityServer): Hono {
  const webLogins = new WebLogins(server);
  const realm = new Hono();
  realm.use("*", guardOrigins(server));
  realm.use("*", knowDevice);
  realm.route("/", grantRoutes(server, webLogins));
  realm.route("/", webLoginRoutes(server, webLogins));
  realm.route("/", passwordlessRoutes(server));
  realm.route("/", profileRoutes(server));
  realm.onError(answerRefusals);
  return realm;
}

/**
 * The identity server. Named switches change its ways: `accessTokenLife`, `refreshTokenLife` and `codeLife` (seconds),
 * `rotateRefreshTokens` (a spent one ends the session), `olderIdentityServer` (refuses as older versions did),
 * `incompleteAccounts` (no password opens one), `pageOrigins` (of pages elsewhere that may use it), `holdTextMessages`
 * (phones get none).
 * GET /sandbox/codes?to=… lists the codes that it sent, in a browser as a page.
 */
export function createIdentity(options: IdentityOptions): Identity {
  const server = createServer(options);
  const routes = new Hono();
  routes.route(REALM_PATH, realmRoutes(server));
  routes.route("/", linkRoutes(server));
  routes.route("/api/keycloak/session", siteSessionRoutes(server));
  routes.route("/sandbox/providers", providerRoutes(server));
  routes.route("/sandbox/sms", textMessageRoutes(server));
  routes.route("/firebase/storage", bucketRoutes(server));
  routes.route("/firebase", firebaseRoutes(server));
  routes.on("GET", ["/sandbox/codes", "/sandbox/messages"], (context) => {
    // A "+" that was not encoded arrives as a space.
    const to = context.req.query("to")?.replace(/^ /, "+");
    const messages = server.codes.messages.filter((message) => to === undefined || message.to === to);
    return context.req.header("accept")?.includes("text/html")
      ? context.html(sentMessagesPage(textsFor(context), messages))
      : context.json(messages);
  });
  routes.get("/loginCallback", (context) => context.html(CALLBACK_PAGE));

  const readAccessToken = (token: string | undefined): SandboxSession | null => {
    const session = server.sessions.read(token);
    return session && { userExternalID: session.userExternalID };
  };
  return {
    routes,
    readAccessToken,
    readTokenPair: (accessToken, idToken) => server.sessions.readPair(accessToken, idToken),
    readFirebaseToken: (token) => server.sessions.readFirebaseToken(token),
    readSession: (cookies) => readAccessToken(parse(cookies ?? "", ACCESS_TOKEN_COOKIE)[ACCESS_TOKEN_COOKIE]),
  };
}
