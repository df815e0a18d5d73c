import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { SAMPLE_PASSWORD } from "../../sandbox/store/sample/people.ts";

/** Starts the app as somebody who signed in earlier and allowed notifications. */
export async function startAs(page: Page, sandbox: RunningSandbox, username: string): Promise<void> {
  const answer = await sandbox.identity.routes.request("/realms/kivo-lb/protocol/openid-connect/token", {
    method: "POST",
    headers: { "content-type": "application/x-www-form-urlencoded" },
    body: new URLSearchParams({
      grant_type: "password",
      client_id: "frontend",
      username,
      password: SAMPLE_PASSWORD,
    }).toString(),
  });
  const { access_token, refresh_token, id_token } = (await answer.json()) as Record<string, string>;
  const tokens = { accessToken: access_token, refreshToken: refresh_token, idToken: id_token };
  await page.addInitScript((stored) => {
    if (!sessionStorage.getItem("device/settings")) {
      sessionStorage.setItem("device/settings", '{"permissions":{"notifications":"granted"}}');
      for (const [key, token] of Object.entries(stored)) {
        localStorage.setItem(key, token ?? "");
      }
    }
  }, tokens);
}
