import { randomBytes, scryptSync, timingSafeEqual } from "node:crypto";
import { Refusal } from "./refusal.ts";

const LENGTH = 32;
/** Quick, as these guard sample accounts only. */
const SETTINGS = { N: 1024 };

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString("base64")}:${scryptSync(password, salt, LENGTH, SETTINGS).toString("base64")}`;
}

export function isPassword(password: string, hash: string | null): boolean {
  const [salt, expected] = (hash ?? "").split(":").map((part) => Buffer.from(part, "base64"));
  return (
    salt !== undefined &&
    expected !== undefined &&
    timingSafeEqual(scryptSync(password, salt, LENGTH, SETTINGS), expected)
  );
}

/** At least 8 characters with a letter, a digit and a special one. */
export function checkNewPassword(password: string): void {
  const isStrong =
    password.length >= 8 && /\p{L}/u.test(password) && /\d/.test(password) && /[^\p{L}\d]/u.test(password);
  if (!isStrong) {
    throw new Refusal(
      400,
      "password_validation_failed",
      "The password needs at least 8 characters with a letter, a digit and a special character.",
    );
  }
}
