import { html, raw } from "hono/html";
import type { IdentityProvider } from "../store/index.ts";
import type { ProviderAccount } from "./providers.ts";

type Markup = ReturnType<typeof html>;

const STYLE = `
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
  body { max-width: 24rem; margin: 0 auto; padding: 2rem 1.25rem }
  h1 { font-size: 1.375rem }
  form, label { display: grid; gap: .5rem; margin-block: .75rem }
  button, input { font: inherit; min-height: 2.75rem; padding: .5rem .875rem; border: 1px solid #8888; border-radius: .5rem; text-align: start }
  button { cursor: pointer }
  small { display: block; opacity: .75 }
  [role=alert] { color: #d33 }
`;

const page = (title: string, content: Markup | Promise<Markup>) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${raw(STYLE)}</style>
  </head>
  <body>${content}</body>
</html>`;

const LABELS: Record<IdentityProvider, string> = {
  google: "Google",
  facebook: "Facebook",
  apple: "Apple",
  huawei: "HUAWEI ID",
};

/** Ways in which the provider's own software fails, by the code that the app's layer hands on. */
export const PROVIDER_FAILURES: Record<IdentityProvider, Record<string, string>> = {
  google: {
    SIGN_IN_REQUIRED: "Sign-in required",
    PLAY_SERVICES_NOT_AVAILABLE: "Play services missing",
    IN_PROGRESS: "Already in progress",
    OTHER: "Another code",
    PLAIN: "An error without a code",
  },
  facebook: { ERROR: "An error", NO_TOKEN: "No token" },
  apple: {},
  huawei: { "2002": "Sign-in required", "3006": "No token", "1": "Another code" },
};

export function consentPage(provider: IdentityProvider, accounts: ProviderAccount[], state: string) {
  const stateField = html`<input type="hidden" name="state" value="${state}" />`;
  const failures = Object.entries(PROVIDER_FAILURES[provider]);
  return page(
    `Sign in with ${LABELS[provider]}`,
    html`<h1>Sign in with ${LABELS[provider]}</h1>
      <p>Choose an account to continue to Vendoro</p>
      <form method="post">
        ${stateField}
        ${accounts.map(
          ({ id, name, email }) =>
            html`<button name="account" value="${id}">
              ${name || "No name"}<small>${email ?? "No e-mail address"}</small>
            </button>`,
        )}
      </form>
      <details>
        <summary>Use another account</summary>
        <form method="post">
          ${stateField}
          <label>Name <input name="name" autocomplete="off" /></label>
          <label>E-mail <input name="email" type="email" autocomplete="off" /></label>
          <button name="another" value="1">Continue</button>
        </form>
      </details>
      <form method="post">${stateField}<button name="cancel" value="1">Cancel</button></form>
      ${
        failures.length > 0
          ? html`<details>
              <summary>Let it fail</summary>
              <form method="post">
                ${failures.map(([code, label]) => html`<button name="failure" value="${code}">${label}</button>`)}
              </form>
            </details>`
          : ""
      }`,
  );
}

export interface ProviderAnswer {
  type: "identity-provider";
  provider: IdentityProvider;
  outcome: "signedIn" | "cancelled" | "failed";
  code?: string;
  user?: { email: string | null; name: string };
  accessToken?: string;
  authorizationCode?: string;
}

/** Hands the outcome to the app, which shows this page in a frame. */
export const answerPage = (answer: ProviderAnswer) =>
  page(
    "Signing in",
    html`<script>
      parent.postMessage(${raw(JSON.stringify(answer).replaceAll("<", "\\u003c"))}, location.origin);
    </script>`,
  );

export const loginPage = (failure = "") =>
  page(
    "Log in to Vendoro",
    html`<h1>Log in to Vendoro</h1>
      ${failure ? html`<p role="alert">${failure}</p>` : ""}
      <form method="post">
        <label>E-mail or phone number <input name="username" autocomplete="username" required /></label>
        <label>Password <input name="password" type="password" autocomplete="current-password" required /></label>
        <button>Log in</button>
      </form>`,
  );

export const messagePage = (title: string, text: string) =>
  page(title, html`<h1>${title}</h1><p>${text}</p>`);
