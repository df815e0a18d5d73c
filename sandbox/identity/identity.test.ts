import { createStore } from "sandbox/store";
import { createSwitches } from "sandbox/switches";
import { expect, test } from "vitest";
import { createIdentity } from ".";
import { hashPassword } from "./passwords.ts";

const origin = "http://localhost:4600";
const store = createStore({ origin });
const switches = createSwitches();
const identity = createIdentity({ origin, store, switches });
const realm = `${origin}/realms/kivo-lb`;

async function send(path: string, init: RequestInit) {
  const response = await identity.routes.request(`${realm}/${path}`, { method: "POST", ...init });
  const text = await response.text();
  return { status: response.status, body: text ? JSON.parse(text) : null };
}

const grant = (fields: Record<string, string>) =>
  send("protocol/openid-connect/token", {
    body: new URLSearchParams({ client_id: "frontend", scope: "openid", ...fields }),
  });

async function signUp(email: string) {
  const challenge = await send("passwordless-login/email/generate-challenge", {
    body: JSON.stringify({ email, type: "code" }),
  });
  const codes = await (await identity.routes.request(`/sandbox/codes?to=${email}`)).json();
  const code_token = challenge.body.token;
  return grant({ grant_type: "password", username: email, code_token, code: codes[0].code });
}

test("tokens fit into cookies, and only a valid access token is a session", async () => {
  const { body } = await signUp("long@mail.example");
  const authorization = `Bearer ${body.access_token}`;
  const description = "ض".repeat(500);
  await send("user-profile/attributes", {
    headers: { authorization },
    body: JSON.stringify({ description }),
  });
  const refreshed = await grant({ grant_type: "refresh_token", refresh_token: body.refresh_token });
  const { access_token, refresh_token, id_token } = refreshed.body;
  for (const token of [access_token, refresh_token, id_token]) {
    expect(token.length).toBeLessThan(4000);
  }
  const user = store.users.findByEmail("long@mail.example");
  const cookie = (token: string) => `a=1; kc_access_token=${token}; b=2`;
  expect(identity.readSession(cookie(access_token))).toEqual({ userExternalID: user?.externalID });
  for (const wrong of [refresh_token, id_token, `${access_token}x`, ""]) {
    expect(identity.readSession(cookie(wrong))).toBeNull();
  }
  await send("protocol/openid-connect/logout", {
    body: new URLSearchParams({ client_id: "frontend", refresh_token }),
  });
  expect(identity.readSession(cookie(access_token))).toBeNull();
});

test("where refresh tokens work once, a spent one ends the session", async () => {
  const { body } = await signUp("rotate@mail.example");
  const refresh = (refresh_token: string) => grant({ grant_type: "refresh_token", refresh_token });
  const { status, body: renewed } = await refresh(body.refresh_token);
  expect(status).toBe(200);
  switches.set("rotateRefreshTokens", true);
  const refusal = { status: 400, body: { error: "invalid_grant" } };
  expect(await refresh(body.refresh_token)).toMatchObject(refusal);
  expect(await refresh(renewed.refresh_token)).toMatchObject(refusal);
});

test("who does not ask for the scope openid learns nothing about the person", async () => {
  await signUp("anonymous@mail.example");
  store.users.update(store.users.findByEmail("anonymous@mail.example")?.externalID ?? "", {
    passwordHash: hashPassword("Secret-1"),
  });
  const request = { grant_type: "password", username: "anonymous@mail.example", password: "Secret-1" };
  const ask = async (scope: string) => {
    const { body } = await grant({ ...request, scope });
    const headers = { authorization: `Bearer ${body.access_token}` };
    const response = await identity.routes.request(`${realm}/protocol/openid-connect/userinfo`, {
      method: "POST",
      headers,
    });
    return [typeof body.id_token, response.status];
  };
  expect(await ask("openid")).toEqual(["string", 200]);
  expect(await ask("")).toEqual(["undefined", 403]);
});

test("five wrong codes spend the challenge, ten messages are enough", async () => {
  const email = "guess@mail.example";
  const ask = () =>
    send("passwordless-login/email/generate-challenge", { body: JSON.stringify({ email, type: "code" }) });
  const { body } = await ask();
  const guess = () =>
    grant({ grant_type: "password", username: email, code_token: body.token, code: "none" });
  const guesses = [];
  for (let tries = 0; tries < 6; tries++) {
    guesses.push((await guess()).body.error);
  }
  expect(guesses).toEqual([...Array(5).fill("code_invalid"), "token_invalid"]);
  const sends = await Promise.all(Array.from({ length: 10 }, ask));
  expect(sends.map(({ status }) => status)).toEqual([...Array(9).fill(200), 429]);
});

test.each(["https://evil.example/loginCallback", `${origin}/elsewhere`, ""])(
  "a web login never hands a code to %j",
  async (redirect_uri) => {
    const query = new URLSearchParams({ client_id: "frontend", response_type: "code", redirect_uri });
    const response = await identity.routes.request(`${realm}/protocol/openid-connect/auth?${query}`);
    expect(response.status).toBe(400);
  },
);

test("a provider's account is connected to one person, and only for pages of this site", async () => {
  const visit = (address: string, cookie = "", form?: Record<string, string>) =>
    identity.routes.request(new URL(address, origin), {
      headers: { cookie },
      ...(form ? { method: "POST", body: new URLSearchParams(form) } : {}),
    });
  const target = async (answer: Response | Promise<Response>) => (await answer).headers.get("location") ?? "";
  const end = `${origin}/editProfile/info`;
  const connect = async (email: string, returnTo = end) => {
    const { body } = await signUp(email);
    const cookie = `kc_access_token=${body.access_token}`;
    const consent = await target(
      visit(`/linkIdentityProvider/google?externalRedirectPath=${returnTo}`, cookie),
    );
    return consent.startsWith("/sandbox")
      ? target(visit(await target(visit(consent, "", { account: "rami" }))))
      : consent;
  };
  expect(await connect("first@mail.example")).toBe(end);
  expect(store.users.findByEmail("first@mail.example")?.identityProviders).toEqual(["google"]);
  expect(await connect("second@mail.example")).toBe("/notfound");
  expect(await connect("third@mail.example", "https://evil.example")).toBe("/notfound");
  expect(await target(visit(`/linkIdentityProvider/google?externalRedirectPath=${end}`))).toBe("/notfound");
});
