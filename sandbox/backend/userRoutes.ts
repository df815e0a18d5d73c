/*
 * Serves public user documents by external ID, and to the owner alone the free-ad limits and
 * roles.
 */
import { Hono } from "hono";
import { readBody, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { userDocument } from "./documents/users.ts";
import { languageOf } from "./language.ts";
import { existing } from "./refusal.ts";
import { requireOwner } from "./session.ts";
import { limitOf } from "./upsert/limits.ts";

/** People as others see them, their limits and roles. */
export function userRoutes(desk: Desk): Hono {
  const { store, catalogue } = desk;
  const app = new Hono();

  // Unknown and disabled people are left out without an error, so the answer can be shorter than
  // the list asked for.
  const findPeople = (externalIDs: readonly string[]) =>
    externalIDs.flatMap((externalID) => {
      const user = store.users.get(externalID);
      return user === undefined || user.disabled ? [] : userDocument(desk, user);
    });

  app.get("/api/users/search/", (context) =>
    context.json(findPeople(context.req.queries("externalIDs") ?? [])),
  );
  app.post("/api/users/search/", async (context) =>
    context.json(findPeople(textsIn(await readBody(context), "externalIDs"))),
  );

  app.get("/api/user/:user/limits/", (context) => {
    const user = requireOwner(desk, context);
    // Quotas are counted by top-level category, so each one asked for is replaced by the top of
    // its path. Without a category in the query, every top-level one is reported.
    const asked = context.req.queries("category");
    const tops = asked
      ? asked.flatMap((externalID) => {
          const category = existing(catalogue.categories.find(externalID), "The category");
          return catalogue.categories.pathOf(category.id).slice(0, 1);
        })
      : catalogue.categories.childrenOf(null);
    // The Set keeps two sub-categories of one parent from listing its limit twice, provided the
    // catalogue returns the same object for both.
    return context.json(
      [...new Set(tops)].map((category) => limitOf(desk, user, category, languageOf(context))),
    );
  });

  app.get("/api/user/:user/roles/", (context) => context.json(requireOwner(desk, context).roles));

  return app;
}
