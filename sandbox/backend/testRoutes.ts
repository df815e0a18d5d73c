/*
 * Opens part of the store over HTTP, so that a test can arrange a state and a person can find an
 * account to sign in with. Table names are checked against a short list, and records are read and
 * changed through the tables themselves. A change therefore reaches the watchers as one made by
 * the backend does: disabling a user here also takes that user's active ads out of search.
 */
import { Hono } from "hono";
import { html } from "hono/html";
import { renderPage } from "../site/layout.ts";
import { KNOWN_PEOPLE, SAMPLE_PASSWORD } from "../store/sample/people.ts";
import { readBody } from "./body.ts";
import type { Desk } from "./desk.ts";
import { existing, Refusal } from "./refusal.ts";

const CHANGEABLE = ["ads", "users", "profiles", "purchases", "deliveryOrders"] as const;

const findTable = (store: Desk["store"], name: string) => {
  // The name from the path is compared with the list instead of being used as a key, so a store
  // member outside the list, or a word like "constructor", ends in a 404.
  const known = CHANGEABLE.find((table) => table === name);
  return existing(known && store[known], "The table");
};

const listPeople = ({ users }: Desk["store"]) =>
  Object.entries(KNOWN_PEOPLE).map(([role, known]) => {
    // Matched by the current name. After a rename through the data route nobody is found; the JSON
    // then holds the role alone, because undefined fields are dropped.
    const user = users.find(({ name }) => name === known.name);
    return {
      role,
      name: user?.name,
      email: user?.email,
      phoneNumber: user?.phoneNumber,
      externalID: user?.externalID,
    };
  });

/** "emailOnly" reads "email only". */
const toWords = (name: string) => name.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/**
 * The html tag escapes the values put into it, but leaves the rows, which it made itself, as
 * markup.
 */
function peoplePage(people: ReturnType<typeof listPeople>): string {
  const rows = people.map(
    ({ role, name, email, phoneNumber }) => html`<tr><td>
      <strong>${name || "No name"}</strong> <span class="soft">${toWords(role)}</span><br />
      ${[email, phoneNumber].filter(Boolean).join(" · ")}
    </td></tr>`,
  );
  const content = html`<p>The password of all is <strong>${SAMPLE_PASSWORD}</strong>.</p>
    <table>${rows}</table>`;
  return renderPage({
    language: "en",
    title: "People to sign in as",
    hideHeader: true,
    content: String(content),
  });
}

/**
 * For tests and for people who try the app:
 * GET /sandbox/people lists the accounts that are always there, with the password of all, in a browser as a page.
 * GET /sandbox/data/{table}/{key} reads a record, PATCH changes fields of it.
 */
export function testRoutes({ store }: Desk): Hono {
  const app = new Hono();
  app.onError((error) =>
    error instanceof Refusal
      ? error.toResponse()
      : Response.json({ message: error.message }, { status: 500 }),
  );

  app.get("/sandbox/people", (context) => {
    const people = listPeople(store);
    // Browsers name text/html in their Accept header; a client that does not gets the JSON.
    return context.req.header("accept")?.includes("text/html")
      ? context.html(peoplePage(people))
      : context.json({ password: SAMPLE_PASSWORD, people });
  });

  app.get("/sandbox/data/:table/:key", (context) => {
    const { table, key } = context.req.param();
    return context.json(existing(findTable(store, table).get(key), "The record"));
  });

  app.patch("/sandbox/data/:table/:key", async (context) => {
    const { table, key } = context.req.param();
    const changes = await readBody(context);
    // The table's answer to update decides: nothing for the key means a 404, otherwise the changed
    // record is sent back.
    return context.json(existing(findTable(store, table).update(key, changes), "The record"));
  });

  return app;
}
