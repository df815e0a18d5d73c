import { type Context, Hono } from "hono";
import type { Ad, User } from "../store/index.ts";
import type { CodePurpose } from "./codes.ts";
import { parseEmail, parsePhone } from "./identifiers.ts";
import { requirePhoneChannel } from "./passwordless.ts";
import { checkNewPassword, hashPassword, isPassword } from "./passwords.ts";
import { Refusal } from "./refusal.ts";
import {
  type Fields,
  findSignedIn,
  type IdentityServer,
  parseProvider,
  readBody,
  requireSignedIn,
  type SignedIn,
  textOf,
} from "./server.ts";

const MAX_NAME = 100;
/** Longer ones would not fit into a cookie with the ID token. */
const MAX_DESCRIPTION = 500;
const GENDERS: readonly unknown[] = ["MALE", "FEMALE", "PREFER_NOT_TO_SAY"];

type Change = (value: unknown) => Partial<User> | null;

/** By attribute: what it changes, or null for a value that is refused. */
const attributes: Record<string, Change | undefined> = {
  name: (value) =>
    typeof value === "string" && value.trim() !== "" && value.length <= MAX_NAME
      ? { name: value.trim() }
      : null,
  description: (value) =>
    typeof value === "string" && value.length <= MAX_DESCRIPTION ? { description: value } : null,
  gender: (value) => (GENDERS.includes(value) ? { gender: String(value) } : null),
  birthday: (value) =>
    typeof value === "string" && /^-?\d+(\.\d+)?$/.test(value) ? { birthday: value } : null,
  whatsappContactPhoneNumbers: (value) => {
    const numbers = Array.isArray(value) ? value.map((number) => parsePhone(String(number))) : [null];
    return numbers.includes(null) ? null : { whatsappNumbers: numbers.filter((number) => number !== null) };
  },
};

function readAttributes(body: Fields): Partial<User> {
  const changes = Object.entries(body).map(([name, value]) => ({ name, change: attributes[name]?.(value) }));
  const refused = changes
    .filter(({ change }) => !change)
    .map(({ name }) => [name, `Invalid value of ${name}.`]);
  if (refused.length > 0) {
    throw new Refusal(400, "attributeValidationError", "Some attributes are not valid.", {
      invalidAttributes: Object.fromEntries(refused),
    });
  }
  return Object.assign({}, ...changes.map(({ change }) => change));
}

function checkPasswordChange({ user, session }: SignedIn, body: Fields): string {
  const newPassword = textOf(body.new_password);
  const oldPassword = textOf(body.old_password);
  if (!newPassword) {
    throw new Refusal(400, "password_required", "The new password is missing.");
  }
  if (!session.isPasswordless && user.passwordHash !== null) {
    if (!oldPassword) {
      throw new Refusal(400, "old_password_required", "The old password is missing.");
    }
    if (!isPassword(oldPassword, user.passwordHash)) {
      throw new Refusal(401, "old_password_invalid", "The old password is not correct.");
    }
  }
  checkNewPassword(newPassword);
  return newPassword;
}

export function profileRoutes(server: IdentityServer): Hono {
  const { store, codes, sessions, providers, origin } = server;
  const { ads, users } = store;

  /** Ads show the number of the account that sells; only agents' have their own. */
  const updateAds = (user: User, mobile: string) => {
    const showsLastNumber = ({ userExternalID, agentExternalID, contactInfo }: Ad) =>
      userExternalID === user.externalID &&
      agentExternalID === null &&
      contactInfo.mobile === user.phoneNumber;
    for (const { externalID, contactInfo } of ads.filter(showsLastNumber)) {
      ads.update(externalID, { contactInfo: { ...contactInfo, mobile } });
    }
  };
  const checkPhoneIsFree = (phone: string, user: User) => {
    const owner = users.findByPhone(phone);
    if (owner && owner !== user) {
      throw new Refusal(400, "phone_number_in_use", "The phone number belongs to another account.");
    }
  };
  const checkEmailIsFree = (email: string, user: User) => {
    const owner = users.findByEmail(email);
    if (owner && owner !== user) {
      throw new Refusal(400, "email_in_use", "The e-mail address belongs to another account.");
    }
  };
  const requireFreeEmail = (body: Fields, user: User): string => {
    const text = textOf(body.email);
    const email = text && parseEmail(text);
    if (!email) {
      throw text
        ? new Refusal(400, "invalid_email", "The e-mail address is malformed.")
        : new Refusal(400, "email_missing", "The e-mail address is missing.");
    }
    checkEmailIsFree(email, user);
    return email;
  };
  const requireFreePhone = (body: Fields, user: User): string => {
    const text = textOf(body.phone_number);
    const phone = text && parsePhone(text);
    if (!phone) {
      throw text
        ? new Refusal(400, "phone_number_validation", "The phone number is malformed.")
        : new Refusal(400, "phone_number_missing", "The phone number is missing.");
    }
    checkPhoneIsFree(phone, user);
    return phone;
  };

  const app = new Hono();
  const post = (path: string, answer: (signedIn: SignedIn, body: Fields) => object | undefined) =>
    app.post(path, async (context: Context) => {
      const signedIn = requireSignedIn(server, context);
      return context.json(answer(signedIn, await readBody(context)) ?? {});
    });

  post("/user-profile/credentials/password", (signedIn, body) => {
    const newPassword = checkPasswordChange(signedIn, body);
    users.update(signedIn.user.externalID, { passwordHash: hashPassword(newPassword) });
    return undefined;
  });

  const phoneRoutes = (
    path: string,
    purpose: CodePurpose,
    add: (user: User, phone: string) => Partial<User> | null,
  ) => {
    post(path, ({ user }, body) => {
      const target = requireFreePhone(body, user);
      const channel = requirePhoneChannel(body.challenge_medium);
      return add(user, target) === null
        ? undefined
        : {
            ...codes.start({ purpose, target, channel, userExternalID: user.externalID }),
            next_action: "VERIFY",
          };
    });
    post(`${path}/resend-challenge`, ({ user }, { token, medium }) => {
      const channel = requirePhoneChannel(medium);
      codes.resend(textOf(token), { purpose, userExternalID: user.externalID, channel });
      return undefined;
    });
    post(`${path}/verify-challenge`, ({ user }, { token, code }) => {
      const phone = codes.verify(textOf(token), textOf(code), { purpose, userExternalID: user.externalID });
      checkPhoneIsFree(phone, user);
      if (purpose === "phone") {
        updateAds(user, phone);
      }
      users.update(user.externalID, add(user, phone) ?? {});
      return undefined;
    });
  };
  // A number that the account holds already needs no code.
  phoneRoutes("/user-profile/phone-number", "phone", (user, phone) =>
    user.phoneNumber === phone ? null : { phoneNumber: phone },
  );
  phoneRoutes("/user-profile/additional-phone-number", "additionalPhone", (user, phone) =>
    [user.phoneNumber, ...user.additionalPhoneNumbers].includes(phone)
      ? null
      : { additionalPhoneNumbers: [...user.additionalPhoneNumbers, phone] },
  );

  post("/user-profile/email/add-unverified", ({ user }, body) => {
    if (user.email !== null) {
      throw new Refusal(400, "email_already_set", "The account has an e-mail address.");
    }
    users.update(user.externalID, { email: requireFreeEmail(body, user), emailVerified: false });
    return undefined;
  });
  post("/user-profile/email/generate-challenge", ({ user }, body) =>
    codes.start({
      purpose: "email",
      target: requireFreeEmail(body, user),
      channel: "email",
      userExternalID: user.externalID,
    }),
  );
  post("/user-profile/email/resend-challenge", ({ user }, { token }) => {
    codes.resend(textOf(token), { purpose: "email", userExternalID: user.externalID });
    return undefined;
  });
  post("/user-profile/email/verify-challenge", ({ user }, { token, code }) => {
    const { externalID: userExternalID } = user;
    const email = codes.verify(textOf(token), textOf(code), { purpose: "email", userExternalID });
    checkEmailIsFree(email, user);
    users.update(userExternalID, { email, emailVerified: true });
    return undefined;
  });

  post("/user-profile/attributes", ({ user }, body) => {
    users.update(user.externalID, readAttributes(body));
    return undefined;
  });
  post("/user-profile/deactivate-user", ({ user }) => {
    users.update(user.externalID, { disabled: true });
    sessions.closeAllOf(user);
    return undefined;
  });
  app.post("/protocol/openid-connect/userinfo", (context) => {
    const signedIn = findSignedIn(server, context);
    if (!signedIn?.session.isOpenID) {
      const error = signedIn ? "insufficient_scope" : "invalid_token";
      return context.body(null, signedIn ? 403 : 401, { "www-authenticate": `Bearer error="${error}"` });
    }
    const { user } = signedIn;
    return context.json({
      sub: user.externalID,
      external_id: user.externalID,
      name: user.name,
      email: user.email,
      email_verified: user.emailVerified,
      phone_number: user.phoneNumber,
      additional_phone_number: user.additionalPhoneNumbers,
      whatsapp_contact_phone_numbers: user.whatsappNumbers,
    });
  });
  post("/identity-provider/link-provider", (_signedIn, { provider, redirectURI }) => ({
    accountLinkURL: `${origin}/linkIdentityProvider/${parseProvider(provider)}?${new URLSearchParams({
      externalRedirectPath: String(redirectURI ?? ""),
    })}`,
  }));
  post("/identity-provider/unlink-provider", ({ user }, { provider }) => {
    providers.unlink(parseProvider(provider), user);
    return undefined;
  });
  post("/firebase/generate-token", ({ session }) => ({ token: sessions.createFirebaseToken(session.id) }));
  return app;
}
