import { Hono } from "hono";
import type { User } from "../store/index.ts";
import { findUser, type Identifier, parseIdentifier } from "./identifiers.ts";
import { checkNewPassword, hashPassword, isPassword } from "./passwords.ts";
import type { ProviderAccount } from "./providers.ts";
import { CLIENT_ID } from "./realm.ts";
import { invalidRequest, Refusal, refuseGrant } from "./refusal.ts";
import { createUser, findProvider, type IdentityServer } from "./server.ts";
import type { Tokens } from "./sessions.ts";
import type { WebLogins } from "./webLogins.ts";

type Form = Record<string, string | undefined>;
type Grant = Tokens & { is_newly_registered?: true };

const SUBJECT_TYPES = ["access_token", "id_token"].map((type) => `urn:ietf:params:oauth:token-type:${type}`);

function requireIdentifier(username: string | undefined): Identifier {
  const identifier = parseIdentifier(username ?? "");
  if (!identifier) {
    throw invalidRequest("The e-mail address or phone number is malformed.");
  }
  return identifier;
}

/** A phone number opens an account only as it is written there. */
export function logInWithPassword(
  { store, switches }: IdentityServer,
  username: string,
  password: string,
): User {
  const identifier = parseIdentifier(username);
  const isExact = identifier?.value === username.toLowerCase();
  const user = isExact ? findUser(store.users, identifier) : undefined;
  if (!user || !isPassword(password, user.passwordHash)) {
    throw refuseGrant(switches, "Invalid user credentials");
  }
  if (switches.isOn("incompleteAccounts")) {
    throw refuseGrant(switches, "Account is not fully set up", { status: 400 });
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
  const tokens = server.sessions.open(user, { isPasswordless: false, scope: form.scope });
  return known ? tokens : { ...tokens, is_newly_registered: true };
}

export function grantByProvider(
  server: IdentityServer,
  account: ProviderAccount,
  { id, scope }: { id?: string; scope?: string },
): Grant {
  const known = server.providers.findUser(account);
  const { email, name } = account;
  const user =
    known ?? createUser(server, { email, emailVerified: email !== null, ...(name ? { name } : {}) });
  server.providers.link(account, user);
  const tokens = server.sessions.open(user, { isPasswordless: true, id, scope });
  return known ? tokens : { ...tokens, is_newly_registered: true };
}

function exchange(server: IdentityServer, form: Form): Grant {
  const provider = findProvider(form.subject_issuer);
  if (!provider) {
    throw new Refusal(400, "invalid_issuer", "Invalid subject_issuer parameter");
  }
  if (!form.subject_token || !SUBJECT_TYPES.includes(form.subject_token_type ?? "")) {
    throw invalidRequest("The subject token or its type is missing.");
  }
  if (provider === "huawei" && !form.redirect_uri) {
    throw invalidRequest("The redirect address is missing.");
  }
  const account = server.providers.take(provider, form.subject_token);
  if (!account) {
    throw new Refusal(400, "invalid_token", "invalid token");
  }
  return grantByProvider(server, account, { scope: form.scope });
}

function grantByPassword(server: IdentityServer, form: Form): Grant {
  if (form.code !== undefined || form.code_token !== undefined) {
    return grantByCode(server, form);
  }
  const user = logInWithPassword(server, form.username ?? "", form.password ?? "");
  return server.sessions.open(user, { isPasswordless: false, scope: form.scope });
}

/** The token endpoint and its counterpart, the logout. */
export function grantRoutes(server: IdentityServer, webLogins: WebLogins): Hono {
  const grants: Record<string, ((form: Form) => Grant) | undefined> = {
    password: (form) => grantByPassword(server, form),
    refresh_token: (form) => server.sessions.refresh(form.refresh_token ?? ""),
    authorization_code: (form) =>
      webLogins.redeem(form.code ?? "", form.redirect_uri ?? "", form.code_verifier),
    "urn:ietf:params:oauth:grant-type:token-exchange": (form) => exchange(server, form),
  };

  const readForm = async (request: { parseBody(): Promise<unknown> }): Promise<Form> => {
    const form = (await request.parseBody()) as Form;
    if (form.client_id !== CLIENT_ID) {
      throw new Refusal(401, "invalid_client", "Invalid client or Invalid client credentials");
    }
    return form;
  };

  const app = new Hono();
  app.post("/protocol/openid-connect/token", async (context) => {
    const form = await readForm(context.req);
    const grant = grants[form.grant_type ?? ""];
    if (!grant) {
      throw new Refusal(400, "unsupported_grant_type", "Unsupported grant_type");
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
