import type { RunningSandbox } from "./server.ts";
import { KNOWN_PEOPLE, type KnownPerson, SAMPLE_PASSWORD } from "./store/sample/people.ts";
import type { User } from "./store/user.ts";

/** A known person by role, or any other account that has the sample password. */
export type Person = KnownPerson | User;

type Marketplace = Pick<RunningSandbox, "origin" | "store">;

export function findPerson({ store }: Pick<RunningSandbox, "store">, person: Person): User {
  const user =
    typeof person === "string" ? store.users.find(({ name }) => name === KNOWN_PEOPLE[person].name) : person;
  if (!user) {
    throw new Error(`The sample data has no ${person}`);
  }
  return user;
}

/** The tokens of a login, under the names by which the app keeps them. */
export async function grantTokens(sandbox: Marketplace, user: User) {
  // Who has no password of their own borrows one for the moment.
  const { externalID, passwordHash } = user;
  const lend = (hash: string | null) =>
    passwordHash ?? sandbox.store.users.update(externalID, { passwordHash: hash });
  lend(findPerson(sandbox, "seller").passwordHash);
  const answer = await fetch(`${sandbox.origin}/realms/kivo-lb/protocol/openid-connect/token`, {
    method: "POST",
    body: new URLSearchParams({
      grant_type: "password",
      client_id: "frontend",
      scope: "openid",
      username: user.email ?? user.phoneNumber ?? "",
      password: SAMPLE_PASSWORD,
    }),
  });
  lend(null);
  if (!answer.ok) {
    throw new Error(`${user.name} cannot sign in: ${await answer.text()}`);
  }
  const grant = (await answer.json()) as Record<"access_token" | "refresh_token" | "id_token", string>;
  return { accessToken: grant.access_token, refreshToken: grant.refresh_token, idToken: grant.id_token };
}

/** Lays values over the remote flags, beside those switched before. */
export function switchFlags(
  { switches }: Pick<RunningSandbox, "switches">,
  flags: Record<string, unknown>,
): void {
  switches.set("flags", Object.assign({}, switches.value("flags"), flags));
}
