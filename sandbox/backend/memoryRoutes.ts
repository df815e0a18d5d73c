/*
 * Keeps and serves what belongs to a single user: favourites in the profile, saved searches and
 * notifications in collections of their own. The handlers begin with requireOwner and then work
 * with that user's records alone. Limits and clashing names are refused before anything is
 * written. Changes that have nothing to report answer with status 204 and no body.
 */
import { Hono } from "hono";
import type { NotificationRecord, SavedSearch } from "src/domain";
import type { SavedSearch as StoredSearch } from "../store/index.ts";
import { readBody, requireText, textIn, textsIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { inLanguage, type Language, languageOf } from "./language.ts";
import { pageOf } from "./paging.ts";
import { existing, notFound, Refusal } from "./refusal.ts";
import { isLive } from "./searchIndexes.ts";
import { requireOwner } from "./session.ts";

/**
 * The limit when the switch "mostFavorites" has no value.
 */
const MOST_FAVORITES = 100;
const MOST_SEARCHES = 20;
const NOTIFICATIONS_PAGE = 10;
/**
 * The keys of a request's body that are stored with a saved search. A new search parameter has to
 * be added here, or it is dropped without notice.
 */
const SEARCH_PARAMS = ["category", "location", "freeTextQuery", "locationRadius", "extraFields"];

/** What the marketplace remembers for a user: saved ads, saved searches, notifications. */
export function memoryRoutes(desk: Desk): Hono {
  const { store } = desk;
  const app = new Hono();

  app.get("/api/user/:user/favorites/", (context) => {
    const { favorites } = desk.profile(requireOwner(desk, context).externalID);
    return context.json(favorites.map((adExternalID) => ({ adExternalID })));
  });

  app.post("/api/user/:user/favorites/:ad/toggle/", (context) => {
    const user = requireOwner(desk, context);
    // The ad has to be in the store for either direction of the toggle.
    const ad = existing(store.ads.get(context.req.param("ad")), "The ad");
    const { favorites } = desk.profile(user.externalID);
    // The present state decides the direction, so sending the same request twice restores what was
    // there before.
    const isSaved = favorites.includes(ad.externalID);
    // The switch lets the limit be reached with a few ads; a value of 0 there is respected, since
    // only a missing one falls back.
    const most = Number(desk.sandbox.switches.value("mostFavorites") ?? MOST_FAVORITES);
    // Nobody sees a saved ad that has ended, so nobody could take it off to make room.
    const shown = store.ads.filter((one) => favorites.includes(one.externalID) && isLive(desk, one));
    // Applies to adding alone, so an ad can be taken off even when the list is full. With a limit
    // of 100 and 100 live favourites the next one is refused; if one of them has ended, there is
    // room again.
    if (!isSaved && shown.length >= most) {
      throw new Refusal(412, ["Maximum amount of favorites exceeded"]);
    }
    // The newest favourite goes to the front. Both branches build a new array and leave the one in
    // the profile untouched until changeProfile stores the result.
    desk.changeProfile(user.externalID, {
      favorites: isSaved
        ? favorites.filter((externalID) => externalID !== ad.externalID)
        : [ad.externalID, ...favorites],
    });
    return context.body(null, 204);
  });

  const searchesOf = (userExternalID: string) =>
    store.savedSearches.filter((search) => search.userExternalID === userExternalID);
  // The stored name may be bilingual, so the language is fixed first and the returned function can
  // be given to map.
  const toSearch =
    (language: Language) =>
    ({ id, name, params }: StoredSearch): SavedSearch => ({ id, name: inLanguage(name, language), params });

  app.get("/api/user/:user/searches/saved/", (context) =>
    context.json(searchesOf(requireOwner(desk, context).externalID).map(toSearch(languageOf(context)))),
  );

  app.post("/api/user/:user/searches/saved/", async (context) => {
    const user = requireOwner(desk, context);
    const body = await readBody(context);
    const name = requireText(body, "name");
    const language = languageOf(context);
    const earlier = searchesOf(user.externalID);
    // Names are compared in the language of the request, as the user sees them. A search stored
    // with two names clashes only with the one shown in that language.
    if (earlier.some((search) => inLanguage(search.name, language) === name)) {
      throw new Refusal(409, ["A saved search with this name exists"]);
    }
    // Checked after the name, so a user with a full list who repeats a name gets 409 and not 412.
    if (earlier.length >= MOST_SEARCHES) {
      throw new Refusal(412, ["Maximum amount of saved searches exceeded"]);
    }
    // Keeps the known keys and discards the rest of the body, the name among them, which is stored
    // separately.
    const params = Object.fromEntries(Object.entries(body).filter(([key]) => SEARCH_PARAMS.includes(key)));
    // The name is stored as plain text and so reads the same in both languages.
    const search = store.savedSearches.put({
      id: store.nextID(),
      userExternalID: user.externalID,
      name,
      params,
    });
    return context.json(toSearch(language)(search));
  });

  app.delete("/api/user/:user/searches/saved/:id/", (context) => {
    const user = requireOwner(desk, context);
    const search = store.savedSearches.get(context.req.param("id"));
    // A missing search gives undefined, which differs from the user's id as well. A stranger's
    // search and one that does not exist thus get the same answer, which does not reveal that the
    // id is in use.
    if (search?.userExternalID !== user.externalID) {
      throw notFound("The saved search");
    }
    store.savedSearches.remove(search.id);
    return context.body(null, 204);
  });

  // The parameter's type is taken from ownNotifications, which is declared further down. That is
  // allowed because only its type is used here, not its value.
  const toNotification =
    (language: Language) =>
    ({
      id,
      text,
      image,
      url,
      createdAt,
      viewedAt,
      readAt,
    }: ReturnType<typeof ownNotifications>[number]): NotificationRecord => ({
      id,
      text: text[language],
      image,
      url,
      createdAt,
      viewedAt,
      readAt,
    });
  // Newest first. Notifications made in the same second are ordered by falling id, which keeps the
  // pages stable between requests.
  const ownNotifications = (userExternalID: string) =>
    store.notifications
      .filter((notification) => notification.userExternalID === userExternalID)
      .sort((first, second) => second.createdAt - first.createdAt || second.id - first.id);

  app.get("/api/user/:user/notifications", (context) => {
    const own = ownNotifications(requireOwner(desk, context).externalID);
    return context.json(pageOf(desk, context, own, toNotification(languageOf(context)), NOTIFICATIONS_PAGE));
  });

  app.post("/api/user/:user/notifications/read", async (context) => {
    const user = requireOwner(desk, context);
    const notification = store.notifications.get(textIn(await readBody(context), "notificationID"));
    // As with saved searches, a stranger's notification is reported as not found.
    if (notification?.userExternalID !== user.externalID) {
      throw notFound("The notification");
    }
    const now = desk.now();
    // Reading implies viewing: a notification that was not viewed yet gets both times at once,
    // while an earlier viewedAt is kept. Reading it again moves readAt forward.
    store.notifications.update(notification.id, { readAt: now, viewedAt: notification.viewedAt ?? now });
    return context.body(null, 204);
  });

  app.post("/api/user/:user/notifications/view", async (context) => {
    const user = requireOwner(desk, context);
    const wanted = textsIn(await readBody(context), "notificationIDs");
    // Loops over the user's own notifications, not over the wanted ids, so unknown ids and those
    // of other users have no effect.
    for (const { id, viewedAt } of ownNotifications(user.externalID)) {
      // The ids are compared as text because textsIn deals in strings. The null check preserves
      // the time of the first viewing.
      if (wanted.includes(String(id)) && viewedAt === null) {
        store.notifications.update(id, { viewedAt: desk.now() });
      }
    }
    return context.body(null, 204);
  });

  return app;
}
