import { html, raw } from "hono/html";
import { FONT_FACES, TYPEFACE } from "../fonts/index.ts";
import type { IdentityProvider } from "../store/index.ts";
import type { SentMessage } from "./codes.ts";
import type { ProviderAccount } from "./providers.ts";
import type { Texts } from "./texts.ts";

type Markup = ReturnType<typeof html>;

const STYLE = `
  ${FONT_FACES}
  :root {
    color-scheme: light dark; font: 16px/1.5 ${TYPEFACE};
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
  input { width: 100%; text-align: -webkit-match-parent; text-align: match-parent }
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

const page = (
  { language }: Texts,
  title: string,
  content: Markup | Promise<Markup>,
  accent = "",
) => html`<!doctype html>
<html lang="${language}" dir="${language === "ar" ? "rtl" : "ltr"}">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <link rel="icon" href="/favicon.svg" />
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

type TextName = { [Name in keyof Texts]: Texts[Name] extends string ? Name : never }[keyof Texts];

/** Ways in which a provider refuses, by the code that it gives the app. */
export const PROVIDER_FAILURES: Record<IdentityProvider, Record<string, TextName>> = {
  google: {
    SIGN_IN_REQUIRED: "signInRequired",
    PLAY_SERVICES_NOT_AVAILABLE: "noPlayServices",
    IN_PROGRESS: "inProgress",
    server_error: "otherFailure",
  },
  facebook: { server_error: "otherFailure" },
  apple: {},
  huawei: { "2002": "signInRequired", "3006": "noToken", server_error: "otherFailure" },
};

const accountButton = (texts: Texts, { id, name, email }: ProviderAccount) =>
  html`<button name="account" value="${id}">
    <i aria-hidden="true">${(name || email || "?").charAt(0).toUpperCase()}</i>
    <span>${name || texts.noName}</span>
    <small>${email ?? texts.noEmail}</small>
  </button>`;

/** Answers to the address that it was opened with, whose query says where the outcome goes. */
export function consentPage(texts: Texts, provider: IdentityProvider, accounts: ProviderAccount[]) {
  const { label, accent } = LOOKS[provider];
  const title = texts.signInWith(label);
  const failures = Object.entries(PROVIDER_FAILURES[provider]);
  return page(
    texts,
    title,
    html`<h1>${title}</h1>
      <p>${texts.chooseAccount}</p>
      <form method="post" class="accounts">${accounts.map((account) => accountButton(texts, account))}</form>
      <details>
        <summary>${texts.anotherAccount}</summary>
        <form method="post">
          <label>${texts.name} <input name="name" autocomplete="off" /></label>
          <label>${texts.email} <input name="email" type="email" dir="auto" autocomplete="off" /></label>
          <button name="another" value="1" class="main">${texts.continue}</button>
        </form>
      </details>
      ${
        failures.length > 0
          ? html`<details>
              <summary>${texts.letItFail}</summary>
              <form method="post">
                ${failures.map(([code, name]) => html`<button name="failure" value="${code}">${texts[name]}</button>`)}
              </form>
            </details>`
          : ""
      }
      <form method="post"><button name="cancel" value="1" class="plain">${texts.cancel}</button></form>`,
    accent,
  );
}

export const loginPage = (texts: Texts, hasFailed = false) =>
  page(
    texts,
    texts.logInToVendoro,
    html`<h1>${texts.logInToVendoro}</h1>
      ${hasFailed ? html`<p role="alert">${texts.wrongPassword}</p>` : ""}
      <form method="post">
        <label>${texts.username} <input name="username" dir="auto" autocomplete="username" required /></label>
        <label>${texts.password} <input name="password" type="password" autocomplete="current-password" required /></label>
        <button class="main">${texts.logIn}</button>
      </form>`,
  );

const messagePage = (texts: Texts, title: string, text: string) =>
  page(texts, title, html`<h1>${title}</h1><p>${text}</p>`);

export const invalidLinkPage = (texts: Texts) => messagePage(texts, texts.invalidLink, texts.invalidLinkHint);

/** Where a sign-in ends, also one that was given up. */
export const callbackPage = (texts: Texts) => messagePage(texts, texts.signInEnded, texts.signInEndedHint);

/** For people who try the app and have no mailbox or phone for it. */
export const sentMessagesPage = (texts: Texts, messages: readonly SentMessage[]) =>
  page(
    texts,
    texts.sentCodes,
    html`<meta http-equiv="refresh" content="3" />
      <h1>${texts.sentCodes}</h1>
      <p>${texts.sentCodesHint}</p>
      ${messages.map(
        ({ to, channel, text }) =>
          html`<p><strong><bdi>${text}</bdi></strong><br /><small>${texts[channel]}: <bdi>${to}</bdi></small></p>`,
      )}`,
  );
