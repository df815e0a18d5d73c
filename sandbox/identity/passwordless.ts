import { Hono } from "hono";
import type { CodeChannel } from "./codes.ts";
import { findUser, parseEmail, parsePhone } from "./identifiers.ts";
import { invalidRequest, Refusal } from "./refusal.ts";
import { type Fields, type IdentityServer, readBody, textOf } from "./server.ts";

const PHONE_CHANNELS: readonly unknown[] = ["sms", "call"];

/** Answers the channel; its absence and an unknown one are told apart. */
export function requirePhoneChannel(channel: unknown): CodeChannel {
  if (!channel) {
    throw new Refusal(400, "medium_missing", "The channel for the code is missing.");
  }
  if (!PHONE_CHANNELS.includes(channel)) {
    throw new Refusal(400, "medium_invalid", "The channel for the code is unknown.");
  }
  return channel as CodeChannel;
}

function requireEmail(body: Fields): string {
  const email = parseEmail(textOf(body.email) ?? "");
  if (!email) {
    throw invalidRequest("The e-mail address is malformed.");
  }
  return email;
}

function requirePhone(body: Fields): string {
  const phone = parsePhone(textOf(body.phone_number) ?? "");
  if (!phone) {
    throw invalidRequest("The phone number is malformed.");
  }
  return phone;
}

/** What somebody may ask before being signed in: who has an account, and codes to log in with. */
export function passwordlessRoutes({ codes, store }: IdentityServer): Hono {
  const login = { purpose: "login", userExternalID: null } as const;
  const app = new Hono();

  app.post("/auth-method/email", async (context) => {
    const value = requireEmail(await readBody(context));
    return context.json({ isNewlyRegistered: !findUser(store.users, { kind: "email", value }) });
  });
  app.post("/auth-method/phone-number", async (context) => {
    const value = requirePhone(await readBody(context));
    return context.json({ isNewlyRegistered: !findUser(store.users, { kind: "phone", value }) });
  });

  app.post("/passwordless-login/email/generate-challenge", async (context) => {
    const body = await readBody(context);
    if (body.type !== "code" && body.type !== "link") {
      throw new Refusal(400, "invalid_challenge_type", "The challenge is neither a code nor a link.");
    }
    return context.json(codes.start({ ...login, target: requireEmail(body), channel: "email" }));
  });
  app.post("/passwordless-login/phone-number/generate-challenge", async (context) => {
    const body = await readBody(context);
    const channel = requirePhoneChannel(body.medium);
    return context.json(codes.start({ ...login, target: requirePhone(body), channel }));
  });
  app.post("/passwordless-login/email/resend-challenge", async (context) => {
    const { token } = await readBody(context);
    codes.resend(textOf(token), login);
    return context.json({});
  });
  app.post("/passwordless-login/phone-number/resend-challenge", async (context) => {
    const { token, medium } = await readBody(context);
    codes.resend(textOf(token), { ...login, channel: requirePhoneChannel(medium) });
    return context.json({});
  });

  app.post("/user-reservation/email/create-reservation", async (context) => {
    requireEmail(await readBody(context));
    return context.json({});
  });
  return app;
}
