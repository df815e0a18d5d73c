import { describe, expect, test } from "vitest";
import { SessionError } from "./errors";
import {
  createNonRefreshableSessionData,
  createRefreshableSessionData,
  extractJWTPayload,
  isJWTPayloadExpired,
  isParsableJWT,
} from "./tokens";

const clock = { unixEpochNow: () => 1000 };
const encode = (text: string) => Buffer.from(text).toString("base64url");
const token = (payload: unknown) => `h.${encode(JSON.stringify(payload))}.s`;

test.each([
  ["without a signature", `h.${encode('{"name":"نادية ÿ?>"}')}`],
  ["with line breaks between members", `h.${encode('{\n\t"name":\t"نادية ÿ?>"\n}')}.s.more`],
])("a token %s gives its claims", (_case, text) => {
  expect(extractJWTPayload(text)).toEqual({ name: "نادية ÿ?>" });
});

test.each([
  ["nothing", "JWT does not have enough parts."],
  ["h.***.s", "JWT payload cannot be extracted."],
  [`h.${encode("no JSON")}.s`, "JWT payload cannot be extracted."],
])("%s is no token", (text, message) => {
  expect(() => extractJWTPayload(text)).toThrow(message);
  expect(isParsableJWT(text)).toBe(false);
});

test.each([null, undefined, "", 7, token(null)])("%s is not parsable", (value) => {
  expect(isParsableJWT(value)).toBe(false);
});

test("a token holds through the second of its expiry", () => {
  expect(
    [{}, { exp: 0 }, { exp: 1000 }, { exp: 999 }].map((payload) => isJWTPayloadExpired(clock, payload)),
  ).toEqual([false, false, false, true]);
});

test("a token that was made later than now can't be trusted", () => {
  expect([1050, 5000].map((iat) => isJWTPayloadExpired(clock, { iat, exp: 9000 }))).toEqual([false, true]);
});

describe("session data", () => {
  const good = {
    refreshToken: token({ exp: 2000 }),
    accessToken: token({ exp: 2000 }),
    idToken: token({ name: "N" }),
  };

  test.each([
    ["no refresh token", { refreshToken: null, accessToken: null }, "Missing valid refresh token"],
    ["no access token", { accessToken: "" }, "Access token is missing"],
    ["an old ID token", { idToken: token({ exp: 1 }) }, "Expired ID token"],
  ])("%s is named", (_case, change, message) => {
    const create = () =>
      createNonRefreshableSessionData({ clock }, { ...good, ...change }, { verifyExpiration: true });
    expect(create).toThrow(message);
    expect(create).toThrow(SessionError);
  });

  test("only a bad refresh token cannot be helped", () => {
    expect(createRefreshableSessionData({ clock }, good)).toEqual({
      ...good,
      impersonationID: null,
      userProfile: { name: "N" },
    });
    expect(createRefreshableSessionData({ clock }, { ...good, accessToken: token({ exp: 1 }) })).toBeNull();
    const old = { ...good, refreshToken: token({ exp: 1 }) };
    expect(createRefreshableSessionData({ clock }, old)).toMatchObject(old);
    expect(() => createRefreshableSessionData({ clock }, { ...good, refreshToken: "x" })).toThrow(
      "refresh token",
    );
  });
});
