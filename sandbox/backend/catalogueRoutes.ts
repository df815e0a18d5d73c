/*
 * Serves catalogue data to the app: categories, fields, banners, flags, the nearest known place
 * and popular searches. The handlers only read, and those that answer with translated text take
 * the language from the request. Popular searches are not stored anywhere: they are counted afresh
 * from the titles of active ads on each call.
 */
import { Hono } from "hono";
import { HOME_BANNERS } from "../store/sample/homeBanners.ts";
import type { Desk } from "./desk.ts";
import { categoryDocuments, fieldDocument, locationDocument } from "./documents/catalogue.ts";
import { remoteFlags } from "./flags.ts";
import { languageOf } from "./language.ts";
import { searchPhrase } from "./phrases.ts";
import { Refusal } from "./refusal.ts";

const LOCAL_KILOMETRES = 100;
const LONGEST_POPULAR = 8;

/** Categories, fields, places and what the app is told at its start. */
export function catalogueRoutes(desk: Desk): Hono {
  const { store, catalogue } = desk;
  const app = new Hono();

  app.get("/api/categories", (context) => context.json(categoryDocuments(desk, languageOf(context))));

  app.get("/api/categoryFields", (context) => {
    const language = languageOf(context);
    return context.json(store.fields.all().map((field) => fieldDocument(field, language)));
  });

  app.get("/api/banners", (context) => {
    const language = languageOf(context);
    return context.json(
      HOME_BANNERS.map(({ identifier, picture, hasThumbnails, action, path, title }) => ({
        identifier,
        image: hasThumbnails ? picture[language] : null,
        image_source: `${desk.origin}/pictures/${picture[language]}.webp`,
        action,
        url: path === "" ? "" : `${desk.origin}/help/${language}${path}`,
        title: title[language],
      })),
    );
  });

  app.get("/api/remoteConfig", (context) => context.json(remoteFlags(desk)));
  app.get("/api/version/", (context) => context.json({ version: "1.0.0" }));

  app.get("/api/location/coordinates/:lng/:lat", (context) => {
    const lng = Number(context.req.param("lng"));
    const lat = Number(context.req.param("lat"));
    // The test is negated so that NaN, which a word such as "abc" turns into, is refused too; 180
    // and 90 themselves pass.
    if (!(Math.abs(lng) <= 180 && Math.abs(lat) <= 90)) {
      throw new Refusal(400, "Longitude and latitude are expected");
    }
    const place = catalogue.closestLocation({ lat, lng }, LOCAL_KILOMETRES);
    return place === null
      ? context.body(null, 204)
      : context.json(locationDocument(desk, place, languageOf(context)));
  });

  app.get("/api/popularSearchesList/:location/:category", (context) => {
    const language = languageOf(context);
    const location = Number(context.req.param("location"));
    const category = Number(context.req.param("category"));
    const counts = new Map<string, number>();
    // An ad counts when the asked place is anywhere on its location path, so an ad filed deeper in
    // the tree counts for the places above it. The category works the same way, except that -1
    // takes in every category.
    for (const ad of store.ads.all()) {
      const isThere =
        ad.state === "active" &&
        (category === -1 || catalogue.categories.pathOf(ad.categoryID).some(({ id }) => id === category)) &&
        catalogue.locations.pathOf(ad.locationID).some(({ id }) => id === location);
      if (isThere) {
        const phrase = searchPhrase(ad.title, language);
        counts.set(phrase, (counts.get(phrase) ?? 0) + 1);
      }
    }
    // The sort is stable, so phrases with equal counts keep the order in which they were first
    // met.
    const entries = [...counts].sort(([, first], [, second]) => second - first).map(([value]) => ({ value }));
    // 11 phrases give lists of 8 and 3, 5 give one list because the empty second is dropped, and
    // phrases past the 16th are left out.
    const pages = [entries.slice(0, LONGEST_POPULAR), entries.slice(LONGEST_POPULAR, 2 * LONGEST_POPULAR)];
    return context.json(
      pages.filter((list) => list.length > 0).map((popularSearchEntry) => ({ popularSearchEntry })),
    );
  });

  return app;
}
