import { type Context, Hono } from "hono";
import { logInWithPassword } from "./grants.ts";
import { invalidLinkPage, loginPage } from "./pages.ts";
import { isProvider } from "./providerRoutes.ts";
import { CLIENT_ID, REALM_PATH } from "./realm.ts";
import { Refusal } from "./refusal.ts";
import type { IdentityServer } from "./server.ts";
import { textsFor } from "./texts.ts";
import { answerApp, type WebLoginRequest, type WebLogins } from "./webLogins.ts";

const originOf = (context: Context) => new URL(context.req.url).origin;

/** Leads only to the site's own callback page, or anybody could have the code sent to themselves. */
function readRequest(context: Context): WebLoginRequest | null {
  const { client_id, response_type, redirect_uri = "", state, scope, code_challenge } = context.req.query();
  const isCallback =
    URL.canParse(redirect_uri) &&
    new URL(redirect_uri).origin === originOf(context) &&
    new URL(redirect_uri).pathname.endsWith("/loginCallback");
  return isCallback && client_id === CLIENT_ID && response_type === "code"
    ? { redirectURI: redirect_uri, state, scope, codeChallenge: code_challenge }
    : null;
}

/** The login page that opens in a web view, and the way back from a provider's page. */
export function webLoginRoutes(server: IdentityServer, webLogins: WebLogins): Hono {
  const path = "/protocol/openid-connect/auth";
  const refuse = (context: Context) => context.html(invalidLinkPage(textsFor(context)), 400);

  const app = new Hono();
  app.get(path, (context) => {
    const request = readRequest(context);
    const hint = context.req.query("kc_idp_hint");
    if (request === null || (hint && !isProvider(hint))) {
      return refuse(context);
    }
    if (!hint) {
      return context.html(loginPage(textsFor(context)));
    }
    const query = new URLSearchParams({
      redirect_uri: `${originOf(context)}${REALM_PATH}/broker/${hint}/endpoint`,
      state: webLogins.begin(request),
      ui_locales: textsFor(context).language,
    });
    return context.redirect(`/sandbox/providers/${hint}?${query}`);
  });
  app.post(path, async (context) => {
    const request = readRequest(context);
    if (request === null) {
      return refuse(context);
    }
    const { username, password } = await context.req.parseBody();
    try {
      const user = logInWithPassword(server, String(username), String(password));
      return context.redirect(webLogins.complete({ user }, request));
    } catch (error) {
      if (error instanceof Refusal) {
        return context.html(loginPage(textsFor(context), true), 401);
      }
      throw error;
    }
  });
  app.get("/broker/:provider/endpoint", (context) => {
    const { state = "", code } = context.req.query();
    const provider = context.req.param("provider");
    const request = webLogins.end(state);
    if (request === undefined || !isProvider(provider)) {
      return refuse(context);
    }
    if (!code) {
      return context.redirect(answerApp(request, { error: "access_denied" }));
    }
    const account = server.providers.redeem(provider, code);
    return context.redirect(webLogins.complete({ account }, request));
  });
  return app;
}
