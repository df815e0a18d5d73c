import { html } from "hono/html";
import type { LoggedRequest } from "../requests.ts";
import { renderPage } from "../site/layout.ts";
import { LISTS, NAMED_SWITCHES, SCRIPT_CALLS } from "./directory.ts";

type Markup = ReturnType<typeof html>;

const STYLE = `<style>
form { grid-template-columns: repeat(auto-fit, minmax(180px, 1fr)); align-items: end; margin-block-end: 8px; }
form.switch { grid-template-columns: 1fr auto; }
button { min-height: 44px; padding: 8px 16px; }
details { margin-block-end: 4px; padding: 10px 16px; }
summary, pre { overflow-wrap: anywhere; white-space: pre-wrap; font-size: 14px; }
</style>`;

/** Sends a form's fields as JSON: "a.b" is a field of a record, the field without a name is the whole body. */
const SCRIPT = `<script>
const parse = (text) => { try { return JSON.parse(text); } catch { return text; } };
addEventListener("submit", async (event) => {
  const { method, to } = event.target.dataset;
  if (!to) return;
  event.preventDefault();
  let body = {};
  for (const [name, text] of new FormData(event.target)) {
    const [field, inner] = name.split(".");
    if (name === "-") body = text === "" ? null : parse(text);
    else if (text !== "" && inner) body[field] = { ...body[field], [inner]: text };
    else if (text !== "") body[field] = parse(text);
  }
  const answer = await fetch(to, { method, body: method === "DELETE" ? undefined : JSON.stringify(body) });
  if (answer.ok) location.reload();
  else alert(await answer.text());
});
</script>`;

const page = async (title: string, content: Markup) =>
  renderPage({ language: "en", title, hideHeader: true, content: `${STYLE}${await content}${SCRIPT}` });

const button = (method: string, to: string, label: string) =>
  html`<form data-method="${method}" data-to="${to}"><button>${label}</button></form>`;

const field = (label: string, name: string, example = "") =>
  html`<label>${label}<input name="${name}" placeholder="${example}" autocomplete="off"></label>`;

const choice = (label: string, name: string, values: readonly string[]) =>
  html`<label>${label}<select name="${name}">${values.map((value) => html`<option>${value}</option>`)}</select></label>`;

const namedSwitch = (name: string, value: unknown) => {
  const { effect, example } = NAMED_SWITCHES[name] ?? { effect: "", example: "" };
  return html`<form class="switch" data-method="PUT" data-to="/sandbox/switches/${name}">
    <label><span>${effect} <code class="soft">${name}</code></span>
      <input name="-" value="${value === undefined ? "" : JSON.stringify(value)}" placeholder="${example}" autocomplete="off">
    </label>
    <button>Set</button>
  </form>`;
};

/** Names everything that can be read and switched. */
export const overviewPage = (switches: Readonly<Record<string, unknown>>) =>
  page(
    "Sandbox marketplace",
    html`<p><a href="/">The app</a> · <a href="/showcase">Its components</a></p>
      <h2>Read</h2>
      <ul>${Object.entries(LISTS).map(([path, what]) => html`<li><a href="${path}">${what}</a></li>`)}</ul>
      <h2>Slow down or break requests</h2>
      <form data-method="POST" data-to="/sandbox/switches/rules">
        ${choice("What happens", "action", ["delay", "fail", "cut", "lose", "hang"])}
        ${field("Part of the address", "path", "/api/categories")}
        ${field("How many requests", "times", "all")}
        ${field("Milliseconds to wait first", "delay", "0")}
        ${field("Status of a failure", "status", "500")}
        <button>Add the rule</button>
      </form>
      <h2>Send a push message</h2>
      <form data-method="POST" data-to="/sandbox/push">
        ${field("Title", "notification.title")} ${field("Text", "notification.body")}
        ${field("Link that it opens", "data.url")} ${field("E-mail address of who gets it", "user", "everybody")}
        <button>Send</button>
      </form>
      <h2>Review an identity verification</h2>
      <form data-method="POST" data-to="/sandbox/verification">
        ${field("E-mail address of the applicant", "user")} ${choice("Verdict", "status", ["approved", "rejected", "expired"])}
        ${field("Reason of a rejection", "rejectionReason")}
        <button>Decide</button>
      </form>
      <h2>Ask for a proof of being a person</h2>
      <form data-method="PUT" data-to="/sandbox/challenge">
        ${choice("Proof", "schemes", ['["tk-captcha"]', '["tk-challenge"]', '["tk-login"]'])}
        <button>Ask</button>
      </form>
      <h2>Switches</h2>
      <p class="soft">Values are JSON; an empty one switches off.</p>
      ${Object.keys(NAMED_SWITCHES).map((name) => namedSwitch(name, switches[name]))}
      <h2>For scripts</h2>
      <ul>${SCRIPT_CALLS.map(([call, what]) => html`<li><code>${call}</code><br>${what}</li>`)}</ul>
      <h2>Back to normal</h2>
      ${button("DELETE", "/sandbox/switches", "Switch everything off")}`,
  );

const requestRow = ({ at, method, path, status, milliseconds, headers, body }: LoggedRequest) =>
  html`<details class="panel">
    <summary>${at.slice(11, 19)} <strong>${status}</strong> ${method} <bdi>${path}</bdi> <span class="soft">${milliseconds} ms</span></summary>
    ${body ? html`<pre>${body}</pre>` : ""}
    <pre class="soft">${Object.entries(headers).map(([name, value]) => `${name}: ${value}\n`)}</pre>
  </details>`;

/** The newest request stands first. */
export const requestsPage = (requests: readonly LoggedRequest[], pathPart: string) =>
  page(
    "Requests",
    html`<p><a href="/sandbox">Sandbox marketplace</a></p>
      <form class="switch"><label>Part of the address<input name="path" value="${pathPart}"></label><button>Find</button></form>
      <p role="status">${requests.length} requests</p>
      ${requests.toReversed().map(requestRow)}
      ${button("DELETE", "/sandbox/requests", "Empty the list")}`,
  );
