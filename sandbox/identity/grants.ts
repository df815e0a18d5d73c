import { Hono } from "hono";
import type { User } from "../store/index.ts";
import { findUser, type Identifier, parseIdentifier } from "./identifiers.ts";
import { checkNewPassword, hashPassword, isPassword } from "./passwords.ts";
import type { ProviderAccount } from "./providers.ts";
import { invalidRequest, Refusal } from "./refusal.ts";
import { createUser, type IdentityServer, parseProvider } from "./server.ts";
import type { Tokens } from "./sessions.ts";
import type { WebLogins } from "./webLogins.ts";

type Form = Record<string, string | undefined>;
type Grant = Tokens & { is_newly_registered?: true };

export const CLIENT_ID = "frontend";

const SUBJECT_TYPES = ["access_token", "id_token"].map((type) => `urn:ietf:params:oauth:token-type:${type}`);

function requireIdentifier(username: string | undefined): Identifier {
  const identifier = parseIdentifier(username ?? "");
  if (!identifier) {
    throw invalidRequest("The e-mail address or phone number is malformed.");
  }
  return identifier;
}

export function logInWithPassword({ store }: IdentityServer, username: string, password: string): User {
  const user = findUser(store.users, requireIdentifier(username));
  if (!user || !isPassword(password, user.passwordHash)) {
    throw new Refusal(401, "invalid_grant", "Invalid user credentials.");
  }
  return user;
}

/** A verified code proves the address or number: it logs in, signs up, or sets a new password. */
function grantByCode(server: IdentityServer, form: Form): Grant {
  const identifier = requireIdentifier(form.username);
  if (form.password) {
    checkNewPassword(form.password);
  }
  const target = server.codes.verify(form.code_token, form.code, { purpose: "login", userExternalID: null });
  if (target !== identifier.value) {
    throw new Refusal(400, "token_invalid", "The code was sent to somebody else.");
  }
  const known = findUser(server.store.users, identifier);
  const user =
    known ??
    createUser(
      server,
      identifier.kind === "email" ? { email: target, emailVerified: true } : { phoneNumber: target },
    );
  if (form.password && !user.disabled) {
    server.store.users.update(user.externalID, { passwordHash: hashPassword(form.password) });
    server.sessions.closeAllOf(user);
  }
  const tokens = server.sessions.open(user, { isPasswordless: false });
  return known ? tokens : { ...tokens, is_newly_registered: true };
}

export function grantByProvider(server: IdentityServer, account: ProviderAccount, sessionID?: string): Grant {
  const known = server.providers.findUser(account);
  const { email, name } = account;
  const user =
    known ?? createUser(server, { email, emailVerified: email !== null, ...(name ? { name } : {}) });
  server.providers.link(account, user);
  const tokens = server.sessions.open(user, { isPasswordless: true, id: sessionID });
  return known ? tokens : { ...tokens, is_newly_registered: true };
}

function exchange(server: IdentityServer, form: Form): Grant {
  const provider = parseProvider(form.subject_issuer);
  if (!form.subject_token || !SUBJECT_TYPES.includes(form.subject_token_type ?? "")) {
    throw invalidRequest("The subject token or its type is missing.");
  }
  if (provider === "huawei" && !form.redirect_uri) {
    throw invalidRequest("The redirect address is missing.");
  }
  return grantByProvider(server, server.providers.redeem(provider, form.subject_token));
}

function grantByPassword(server: IdentityServer, form: Form): Grant {
  if (form.code !== undefined || form.code_token !== undefined) {
    return grantByCode(server, form);
  }
  const user = logInWithPassword(server, form.username ?? "", form.password ?? "");
  return server.sessions.open(user, { isPasswordless: false });
}

/** The token endpoint and its counterpart, the logout. */
export function grantRoutes(server: IdentityServer, webLogins: WebLogins): Hono {
  const grants: Record<string, ((form: Form) => Grant) | undefined> = {
    password: (form) => grantByPassword(server, form),
    refresh_token: (form) => server.sessions.refresh(form.refresh_token ?? ""),
    authorization_code: (form) => webLogins.redeem(form.code ?? "", form.redirect_uri ?? ""),
    "urn:ietf:params:oauth:grant-type:token-exchange": (form) => exchange(server, form),
  };

  const readForm = async (request: { parseBody(): Promise<unknown> }): Promise<Form> => {
    const form = (await request.parseBody()) as Form;
    if (form.client_id !== CLIENT_ID) {
      throw new Refusal(401, "invalid_client", "The client is unknown.");
    }
    return form;
  };

  const app = new Hono();
  app.post("/protocol/openid-connect/token", async (context) => {
    const form = await readForm(context.req);
    const grant = grants[form.grant_type ?? ""];
    if (!grant) {
      throw new Refusal(400, "unsupported_grant_type", "The grant type is unknown.");
    }
    return context.json(grant(form));
  });
  app.post("/protocol/openid-connect/logout", async (context) => {
    const form = await readForm(context.req);
    server.sessions.close(form.refresh_token ?? "");
    return context.body(null, 204);
  });
  return app;
}
