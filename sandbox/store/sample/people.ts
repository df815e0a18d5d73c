import { hashPassword } from "../../identity/passwords.ts";
import { DAY_IN_MS } from "../../time.ts";
import { createAccount, type User } from "../user.ts";
import type { Random } from "./random.ts";

/** Opens every sample account that has a password. */
export const SAMPLE_PASSWORD = "Vendoro-1234";

const FIRST_NAMES =
  "Rana,Karim,Maya,Ziad,Nour,Elie,Layal,Hadi,Joelle,Tarek,Rita,Samer,Dima,Georges,Hiba,Marwan,Carla,Fadi,Yasmine,Charbel,Lara,Omar,Nadine,Jad,Mona,Rami,Zeina,Walid,Christelle,Bilal";
const LAST_NAMES =
  "Khoury,Haddad,Nassar,Saab,Farah,Mansour,Aoun,Daher,Sleiman,Hajj,Karam,Fares,Chahine,Moussa,Rizk,Tannous,Hamdan,Azar,Salameh,Younes";
const MOBILE_PREFIXES = ["70", "71", "76", "78", "79", "81"];

export class People {
  readonly #random: Random;
  readonly #now: number;
  readonly #passwordHash: string;
  #numbers = 0;

  constructor(random: Random, now: number) {
    this.#random = random;
    this.#now = now;
    this.#passwordHash = hashPassword(SAMPLE_PASSWORD);
  }

  /** A Lebanese mobile number that nobody else has. */
  mobile(): string {
    const prefix = MOBILE_PREFIXES[this.#numbers % MOBILE_PREFIXES.length];
    this.#numbers += 1;
    const digits = `${prefix}${String(100_000 + this.#numbers * 6173).slice(0, 6)}`;
    // The app's forms refuse numbers of ranges that are not in use.
    return `+961${digits.replace(/^(762|78[0-6]|79[5-9])/, "788")}`;
  }

  create(changes: Partial<User>): User {
    const name = changes.name ?? this.name();
    const phoneNumber = changes.phoneNumber === undefined ? this.mobile() : changes.phoneNumber;
    return createAccount({
      externalID: changes.externalID ?? this.#random.uuid(),
      name,
      email: name === "" ? null : `${name.toLowerCase().replace(/[^a-z]+/g, ".")}@example.com`,
      emailVerified: true,
      phoneNumber,
      whatsappNumbers: phoneNumber === null ? [] : [phoneNumber],
      passwordHash: this.#passwordHash,
      createdAt:
        changes.createdAt ?? new Date(this.#now - this.#random.whole(40, 2400) * DAY_IN_MS).toISOString(),
      ...changes,
    });
  }

  name(): string {
    return `${this.#random.pick(FIRST_NAMES.split(","))} ${this.#random.pick(LAST_NAMES.split(","))}`;
  }
}

/** Nothing of such a person is drawn by chance, so that adding one leaves all other sample data as it is. */
const fixed = (number: number) => ({
  externalID: `${number.toString(16)}0c0ffee-0000-4000-8000-000000000000`,
  phoneNumber: `+961709900${String(number).padStart(2, "0")}`,
  createdAt: "2024-03-12T09:00:00.000Z",
});

/** The accounts that are always there, by what they are good for. */
export const KNOWN_PEOPLE = {
  seller: {
    name: "Rana Khoury",
    description: "I sell what my family no longer needs. Quick answers, honest prices.",
    isVerified: true,
    roles: ["allows_delivery"],
    gender: "FEMALE",
    birthday: "631152000",
  },
  buyer: { name: "Karim Haddad", gender: "MALE" },
  emailOnly: { name: "Maya Nassar", phoneNumber: null },
  phoneOnly: {
    name: "Ziad Saab",
    email: null,
    emailVerified: false,
    phoneNumber: "+9613123456",
    whatsappNumbers: [],
  },
  google: { name: "Nour Farah", identityProviders: ["google"], passwordHash: null, phoneNumber: null },
  googleAndFacebook: { name: "Elie Mansour", identityProviders: ["google", "facebook"] },
  deactivated: { name: "Layal Aoun", disabled: true },
  newcomer: { name: "Kivo User", email: "kivo.user@example.com" },
  nameless: { name: "", email: "nameless@example.com", phoneNumber: null },
  chatDisabled: { name: "Hadi Daher", state: "chat_disabled" },
  lightBanned: { name: "Joelle Sleiman", state: "light_banned" },
  banned: { name: "Tarek Hajj", state: "banned" },
  agencyOwner: {
    name: "Samer Karam",
    realmRoles: ["pro-owner-agent", "pro-admin-agent", "korda-credit-user"],
    isVerified: true,
  },
  agencyAgent: { name: "Rita Fares", realmRoles: ["pro-agent", "korda-credit-user"] },
  quotaOwner: { name: "Georges Chahine", realmRoles: ["pro-admin-agent"], isVerified: true },
  quotaAgent: { name: "Dima Moussa", realmRoles: ["pro-agent"] },
  ownerWithoutAdmin: { name: "Marwan Rizk", realmRoles: ["pro-owner-agent"] },
  agentWithoutAgency: { ...fixed(1), name: "Sami Bitar", realmRoles: ["agent"] },
  dalmericAgent: { ...fixed(2), name: "Lea Ghanem", realmRoles: ["dalmeric-agent"] },
  dalmericAdmin: { ...fixed(3), name: "Nabil Sfeir", realmRoles: ["dalmeric-admin-agent"] },
  creditUser: { ...fixed(4), name: "Hala Itani", realmRoles: ["korda-credit-user"] },
  passwordless: { ...fixed(5), name: "Tala Jaber", passwordHash: null },
  awaitingVerification: { ...fixed(6), name: "Ghada Nehme" },
  deniedVerification: { ...fixed(7), name: "Firas Chami" },
  expiredVerification: { ...fixed(8), name: "Reem Assaf" },
  expiringVerification: { ...fixed(9), name: "Anis Barakat", isVerified: true },
  longTimeSeller: { ...fixed(0), name: "Wadih Kfoury" },
  proAgentWithoutAgency: {
    ...fixed(10),
    name: "Nizar Bassil",
    realmRoles: ["pro-agent", "korda-credit-user"],
  },
  agentOfTwoAgencies: { ...fixed(11), name: "Salma Traboulsi", realmRoles: ["pro-agent"] },
} satisfies Record<string, Partial<User>>;

export type KnownPerson = keyof typeof KNOWN_PEOPLE;
