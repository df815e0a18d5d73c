import { type Context, Hono } from "hono";
import type { IdentityProvider } from "../store/index.ts";
import { CLIENT_ID, logInWithPassword } from "./grants.ts";
import { parseEmail } from "./identifiers.ts";
import {
  answerPage,
  consentPage,
  loginPage,
  messagePage,
  PROVIDER_FAILURES,
  type ProviderAnswer,
} from "./pages.ts";
import type { ProviderAccount } from "./providers.ts";
import { Refusal } from "./refusal.ts";
import { type IdentityServer, readBody } from "./server.ts";
import type { WebLogins } from "./webLogins.ts";

const originOf = (context: Context) => new URL(context.req.url).origin;

/** Only the site's own callback page, or anybody could have the code sent to themselves. */
function readRedirectURI(context: Context): string | null {
  const { client_id, response_type, redirect_uri = "" } = context.req.query();
  const isCallback =
    URL.canParse(redirect_uri) &&
    new URL(redirect_uri).origin === originOf(context) &&
    new URL(redirect_uri).pathname.endsWith("/loginCallback");
  return isCallback && client_id === CLIENT_ID && response_type === "code" ? redirect_uri : null;
}

const isProvider = (name: string): name is IdentityProvider => Object.hasOwn(PROVIDER_FAILURES, name);

/** The login page that opens in a web view, and the way back from a provider's page. */
export function webLoginRoutes(server: IdentityServer, webLogins: WebLogins): Hono {
  const path = "/protocol/openid-connect/auth";
  const refuse = (context: Context) =>
    context.html(messagePage("This login link is not valid", "Go back to the app and try again."), 400);

  const app = new Hono();
  app.get(path, (context) => {
    const redirectURI = readRedirectURI(context);
    const hint = context.req.query("kc_idp_hint");
    if (redirectURI === null || (hint && !isProvider(hint))) {
      return refuse(context);
    }
    return hint
      ? context.redirect(`/sandbox/providers/${hint}?state=${webLogins.begin(redirectURI)}`)
      : context.html(loginPage());
  });
  app.post(path, async (context) => {
    const redirectURI = readRedirectURI(context);
    if (redirectURI === null) {
      return refuse(context);
    }
    const { username, password } = await context.req.parseBody();
    try {
      const user = logInWithPassword(server, String(username), String(password));
      return context.redirect(webLogins.complete({ user }, redirectURI));
    } catch (error) {
      if (error instanceof Refusal) {
        return context.html(loginPage(error.message), 401);
      }
      throw error;
    }
  });
  app.get("/broker/:provider/endpoint", (context) => {
    const { state = "", code } = context.req.query();
    const provider = context.req.param("provider");
    const redirectURI = webLogins.end(state);
    if (redirectURI === undefined || !isProvider(provider)) {
      return refuse(context);
    }
    if (!code) {
      return context.redirect(`${redirectURI}#error=access_denied`);
    }
    const account = server.providers.redeem(provider, code);
    return context.redirect(webLogins.complete({ account }, redirectURI));
  });
  return app;
}

/** The pages on which Google, Facebook, Apple and Huawei ask for consent. */
export function providerRoutes({ providers }: IdentityServer, realmPath: string): Hono {
  const chosenAccount = (
    provider: IdentityProvider,
    form: Record<string, unknown>,
  ): ProviderAccount | undefined =>
    form.another
      ? providers.addAccount(provider, String(form.name ?? ""), parseEmail(String(form.email ?? "")))
      : providers.accounts(provider).find(({ id }) => id === form.account);

  const answer = (provider: IdentityProvider, form: Record<string, unknown>): ProviderAnswer => {
    const account = chosenAccount(provider, form);
    if (!account) {
      return form.failure
        ? { type: "identity-provider", provider, outcome: "failed", code: String(form.failure) }
        : { type: "identity-provider", provider, outcome: "cancelled" };
    }
    return {
      type: "identity-provider",
      provider,
      outcome: "signedIn",
      user: { email: account.email, name: account.name },
      accessToken: providers.issueAccessToken(account),
      authorizationCode: providers.issueCode(account),
    };
  };

  const app = new Hono();
  app.use("/:provider/*", async (context, next) =>
    isProvider(context.req.param("provider")) ? next() : context.notFound(),
  );
  app.get("/:provider", (context) => {
    const provider = context.req.param("provider") as IdentityProvider;
    return context.html(
      consentPage(provider, providers.accounts(provider), context.req.query("state") ?? ""),
    );
  });
  app.post("/:provider", async (context) => {
    const provider = context.req.param("provider") as IdentityProvider;
    const form = await context.req.parseBody();
    const given = answer(provider, form);
    if (!form.state) {
      return context.req.header("accept")?.includes("application/json")
        ? context.json(given)
        : context.html(answerPage(given));
    }
    const query = new URLSearchParams({ state: String(form.state) });
    if (given.authorizationCode) {
      query.set("code", given.authorizationCode);
    }
    return context.redirect(`${realmPath}/broker/${provider}/endpoint?${query}`, 303);
  });
  app.post("/:provider/revoke", async (context) => {
    providers.revoke(String((await readBody(context)).token));
    return context.body(null, 204);
  });
  return app;
}
