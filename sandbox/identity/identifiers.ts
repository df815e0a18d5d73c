import { loadPhoneNumbers } from "../packages.ts";
import type { User, Users } from "../store/index.ts";

/** What a person logs in with, in its one written form. */
export interface Identifier {
  kind: "email" | "phone";
  value: string;
}

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

export function parseEmail(text: string): string | null {
  const email = text.trim().toLowerCase();
  return EMAIL.test(email) ? email : null;
}

export function parsePhone(text: string): string | null {
  const phone = loadPhoneNumbers().parsePhoneNumberFromString(text, "LB");
  return phone?.isValid() ? phone.number : null;
}

export function parseIdentifier(text: string): Identifier | null {
  const kind = text.includes("@") ? "email" : "phone";
  const value = kind === "email" ? parseEmail(text) : parsePhone(text);
  return value === null ? null : { kind, value };
}

export const findUser = (users: Users, { kind, value }: Identifier): User | undefined =>
  kind === "email" ? users.findByEmail(value) : users.findByPhone(value);
