import { html, raw } from "hono/html";
import type { IdentityProvider } from "../store/index.ts";
import type { SentMessage } from "./codes.ts";
import type { ProviderAccount } from "./providers.ts";

type Markup = ReturnType<typeof html>;

const STYLE = `
  :root {
    color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif;
    --page: light-dark(#fff, #16181c); --text: light-dark(#1d2129, #eceef1); --soft: light-dark(#5c6470, #a5adb8);
    --line: light-dark(#dfe3e8, #363c45); --hover: light-dark(#f4f6f8, #20242a); --accent: #2563eb;
  }
  * { box-sizing: border-box }
  body { max-width: 26rem; min-height: 100vh; margin: 0 auto; padding: 3rem 1.5rem 2rem; background: var(--page); color: var(--text) }
  h1 { margin: 0; font-size: 1.5rem; line-height: 1.25 }
  h1::before { content: ""; display: block; width: 2.5rem; height: .375rem; margin-block-end: 1.25rem; border-radius: 1rem; background: var(--accent) }
  p { margin: .375rem 0 0; color: var(--soft) }
  form { display: grid; gap: .75rem; margin-block: 1.25rem }
  label { display: grid; gap: .25rem; font-size: .875rem; color: var(--soft) }
  button, input { font: inherit; min-height: 3rem; padding: .625rem 1rem; border: 1px solid var(--line); border-radius: .625rem; background: none; color: var(--text); text-align: start }
  button { cursor: pointer } button:hover { background: var(--hover) }
  :focus-visible { outline: 2px solid var(--accent); outline-offset: 2px }
  .accounts { gap: 0; border: 1px solid var(--line); border-radius: .75rem; overflow: hidden }
  .accounts button { display: grid; grid-template-columns: 2.5rem 1fr; column-gap: .875rem; align-items: center; border: 0; border-radius: 0 }
  .accounts button + button { border-block-start: 1px solid var(--line) }
  .accounts button:focus-visible { outline-offset: -3px }
  .accounts i { grid-row: span 2; width: 2.5rem; aspect-ratio: 1; display: grid; place-items: center; border-radius: 50%; background: var(--accent); color: #fff; font-style: normal; font-weight: 600 }
  small { color: var(--soft); font-size: .875rem }
  summary { min-height: 2.75rem; padding-block: .625rem; cursor: pointer; color: var(--soft) }
  .main { border: 0; background: var(--accent); color: #fff; font-weight: 600; text-align: center } .main:hover { background: var(--accent); filter: brightness(.93) }
  .plain { text-align: center }
  [role=alert] { color: light-dark(#c62828, #ff8a80) }
`;

const page = (title: string, content: Markup | Promise<Markup>, accent = "") => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${raw(STYLE)}</style>
  </head>
  <body style="${accent && `--accent: ${accent}`}">${content}</body>
</html>`;

const LOOKS: Record<IdentityProvider, { label: string; accent: string }> = {
  google: { label: "Google", accent: "#1a73e8" },
  facebook: { label: "Facebook", accent: "#0866ff" },
  apple: { label: "Apple", accent: "light-dark(#000, #6e6e73)" },
  huawei: { label: "HUAWEI ID", accent: "#cf0a2c" },
};

/** Ways in which a provider refuses, by the code that it gives the app. */
export const PROVIDER_FAILURES: Record<IdentityProvider, Record<string, string>> = {
  google: {
    SIGN_IN_REQUIRED: "Sign-in required",
    PLAY_SERVICES_NOT_AVAILABLE: "Play services missing",
    IN_PROGRESS: "Already in progress",
    server_error: "Another failure",
  },
  facebook: { server_error: "A failure" },
  apple: {},
  huawei: { "2002": "Sign-in required", "3006": "No token", server_error: "Another failure" },
};

const accountButton = ({ id, name, email }: ProviderAccount) =>
  html`<button name="account" value="${id}">
    <i aria-hidden="true">${(name || email || "?").charAt(0).toUpperCase()}</i>
    <span>${name || "No name"}</span>
    <small>${email ?? "No e-mail address"}</small>
  </button>`;

/** Answers to the address that it was opened with, whose query says where the outcome goes. */
export function consentPage(provider: IdentityProvider, accounts: ProviderAccount[]) {
  const { label, accent } = LOOKS[provider];
  const failures = Object.entries(PROVIDER_FAILURES[provider]);
  return page(
    `Sign in with ${label}`,
    html`<h1>Sign in with ${label}</h1>
      <p>Choose an account to continue to Vendoro</p>
      <form method="post" class="accounts">${accounts.map(accountButton)}</form>
      <details>
        <summary>Use another account</summary>
        <form method="post">
          <label>Name <input name="name" autocomplete="off" /></label>
          <label>E-mail <input name="email" type="email" autocomplete="off" /></label>
          <button name="another" value="1" class="main">Continue</button>
        </form>
      </details>
      ${
        failures.length > 0
          ? html`<details>
              <summary>Let it fail</summary>
              <form method="post">
                ${failures.map(([code, text]) => html`<button name="failure" value="${code}">${text}</button>`)}
              </form>
            </details>`
          : ""
      }
      <form method="post"><button name="cancel" value="1" class="plain">Cancel</button></form>`,
    accent,
  );
}

export const loginPage = (failure = "") =>
  page(
    "Log in to Vendoro",
    html`<h1>Log in to Vendoro</h1>
      ${failure ? html`<p role="alert">${failure}</p>` : ""}
      <form method="post">
        <label>E-mail or phone number <input name="username" autocomplete="username" required /></label>
        <label>Password <input name="password" type="password" autocomplete="current-password" required /></label>
        <button class="main">Log in</button>
      </form>`,
  );

export const messagePage = (title: string, text: string) =>
  page(title, html`<h1>${title}</h1><p>${text}</p>`);

/** For people who try the app and have no mailbox or phone for it. */
export const sentMessagesPage = (messages: readonly SentMessage[]) =>
  page(
    "Sent codes",
    html`<meta http-equiv="refresh" content="3" />
      <h1>Sent codes</h1>
      <p>E-mails, text messages and calls, the newest first</p>
      ${messages.map(({ to, channel, text }) => html`<p><strong>${text}</strong><br /><small>${channel} to ${to}</small></p>`)}`,
  );
