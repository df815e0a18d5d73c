import { randomUUID } from "node:crypto";
import { type Context, Hono } from "hono";
import { getCookie } from "hono/cookie";
import type { IdentityProvider } from "../store/index.ts";
import { callbackPage, invalidLinkPage } from "./pages.ts";
import { isProvider } from "./providerRoutes.ts";
import type { IdentityServer } from "./server.ts";
import { textsFor } from "./texts.ts";

interface PendingLink {
  provider: IdentityProvider;
  userExternalID: string;
  returnTo: string;
}

const PATH = "/linkIdentityProvider/:provider";
const FAILURE = "/notfound";
const SUCCESS = "/editProfile/info";

/** The site's pages that connect a provider's account to that of the person whose cookies come along. */
export function linkRoutes({ sessions, providers, store }: IdentityServer): Hono {
  const pending = new Map<string, PendingLink>();

  /** Only pages of this site, or the link could lead anywhere. */
  const readReturnAddress = (context: Context): string | null => {
    const address = context.req.query("externalRedirectPath") ?? "";
    const isOwn = URL.canParse(address) && new URL(address).origin === new URL(context.req.url).origin;
    return isOwn ? address : null;
  };

  const app = new Hono();
  app.get(PATH, (context) => {
    const provider = context.req.param("provider");
    const session = sessions.read(getCookie(context, "kc_access_token"));
    const returnTo = readReturnAddress(context);
    if (!session || !returnTo || !isProvider(provider)) {
      return context.redirect(FAILURE);
    }
    const state = randomUUID();
    pending.set(state, { provider, userExternalID: session.userExternalID, returnTo });
    const { origin, pathname } = new URL(context.req.url);
    const query = new URLSearchParams({
      redirect_uri: `${origin}${pathname}/end`,
      state,
      ui_locales: textsFor(context).language,
    });
    return context.redirect(`/sandbox/providers/${provider}?${query}`);
  });
  app.get(`${PATH}/end`, (context) => {
    const { state = "", code } = context.req.query();
    const link = pending.get(state);
    pending.delete(state);
    const user = link && store.users.get(link.userExternalID);
    if (!user || !code) {
      return context.redirect(FAILURE);
    }
    const account = providers.redeem(link.provider, code);
    const owner = providers.findLinkedUser(account);
    if (owner && owner !== user) {
      return context.redirect(FAILURE);
    }
    providers.link(account, user);
    return context.redirect(link.returnTo);
  });
  app.get(SUCCESS, (context) => context.html(callbackPage(textsFor(context))));
  app.get(FAILURE, (context) => context.html(invalidLinkPage(textsFor(context)), 404));
  return app;
}
