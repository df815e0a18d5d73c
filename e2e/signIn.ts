import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../sandbox/server.ts";
import { KNOWN_PEOPLE, type KnownPerson, SAMPLE_PASSWORD } from "../sandbox/store/sample/people.ts";
import { presetDevice } from "./device/presetDevice";

interface Grant {
  access_token: string;
  refresh_token: string;
  id_token: string;
}

/** The app starts as it does for somebody who signed in on another day and allowed notifications. Answers who that is. */
export async function signIn(
  page: Page,
  { origin, store }: Pick<RunningSandbox, "origin" | "store">,
  role: KnownPerson = "seller",
): Promise<string> {
  const user = store.users.find(({ name }) => name === KNOWN_PEOPLE[role].name);
  const answer = await fetch(`${origin}/realms/kivo-lb/protocol/openid-connect/token`, {
    method: "POST",
    body: new URLSearchParams({
      grant_type: "password",
      client_id: "frontend",
      username: user?.email ?? user?.phoneNumber ?? "",
      password: SAMPLE_PASSWORD,
    }),
  });
  const { access_token, refresh_token, id_token } = (await answer.json()) as Grant;
  await presetDevice(page, { permissions: { notifications: "granted" } });
  await page.addInitScript(
    (tokens) => {
      if (!sessionStorage.getItem("signedIn")) {
        sessionStorage.setItem("signedIn", "yes");
        for (const [name, token] of Object.entries(tokens)) {
          localStorage.setItem(name, token);
        }
      }
    },
    { accessToken: access_token, refreshToken: refresh_token, idToken: id_token },
  );
  return user?.externalID ?? "";
}
