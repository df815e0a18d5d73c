import { Hono } from "hono";
import { Desk } from "../backend/desk.ts";
import { coverPhotoOf } from "../backend/documents/ads.ts";
import type { Language } from "../backend/language.ts";
import type { Sandbox } from "../sandbox.ts";
import type { Ad } from "../store/index.ts";
import { renderMissing } from "./help.ts";
import { escapeHTML, renderPage } from "./layout.ts";
import { textsIn } from "./texts.ts";

const ADS_ON_A_PAGE = 24;

const PRICE_RANGES: { slug?: string; name: Record<Language, string>; holds(price: number): boolean }[] = [
  { name: { en: "All cars", ar: "كل السيارات" }, holds: () => true },
  {
    slug: "budget",
    name: { en: "Under $10,000", ar: "أقل من 10,000 دولار" },
    holds: (price) => price < 10_000,
  },
  { slug: "premium", name: { en: "From $30,000", ar: "من 30,000 دولار" }, holds: (price) => price >= 30_000 },
];

/** A page that the app has no screen for, and one of another host. */
const ADVICE = [
  {
    address: (language: Language) => `/help/${language}/safety`,
    name: { en: "Buy safely", ar: "اشترِ بأمان" },
  },
  { address: () => "https://insurance.example/", name: { en: "Car insurance", ar: "تأمين السيارات" } },
];

const linkRow = (links: readonly string[]) => `<nav class="chips">${links.join("")}</nav>`;

function renderPrice({ extraFields: { price } }: Ad, language: Language): string {
  if (typeof price !== "number") {
    return "";
  }
  const amount = price.toLocaleString("en");
  return `<span class="price">${language === "ar" ? `${amount} دولار` : `USD ${amount}`}</span>`;
}

/** The site's own pages of ads, as links and the cars tab open them. */
export function marketPages(sandbox: Sandbox): Hono {
  const app = new Hono();
  const desk = new Desk(sandbox);
  const { ads, categories } = sandbox.store;
  const cars = categories.find(({ slug }) => slug === "cars-for-sale");

  const card = (ad: Ad, language: Language) => {
    const cover = coverPhotoOf(desk, ad);
    const picture = cover
      ? `<img src="/thumbnails/${cover.id}-400x300.webp" alt="" loading="lazy">`
      : '<span class="picture"></span>';
    return `<li><a class="card" href="${language === "ar" ? "/ar" : ""}/ad/${ad.slug}-ID${ad.externalID}.html">${picture}<div>${renderPrice(ad, language)}<strong>${escapeHTML(ad.title[language])}</strong></div></a></li>`;
  };

  for (const language of ["en", "ar"] as const) {
    const prefix = language === "ar" ? "/ar" : "";
    const otherPrefix = language === "ar" ? "" : "/ar";
    const texts = textsIn(language);

    for (const path of [
      `${prefix}/cars-for-sale`,
      `${prefix}/cars-for-sale/`,
      `${prefix}/cars-for-sale/:range/`,
    ]) {
      app.get(path, (context) => {
        const range = PRICE_RANGES.find(({ slug }) => slug === context.req.param("range"));
        if (!range) {
          return context.html(renderMissing(language), 404);
        }
        const page = Math.max(1, Number(context.req.query("page")) || 1);
        const found = ads
          .filter(({ categoryID, state }) => categoryID === cars?.id && state === "active")
          .filter(({ extraFields }) => range.holds(Number(extraFields.price)))
          .sort((first, second) => second.timestamp - first.timestamp);
        const shown = found.slice((page - 1) * ADS_ON_A_PAGE, page * ADS_ON_A_PAGE);
        const hideHeader = context.req.query("hideHeader") === "true";
        const next = `${context.req.path}?hideHeader=${hideHeader}&page=${page + 1}`;
        const filters = PRICE_RANGES.map((other) =>
          other === range
            ? `<strong>${other.name[language]}</strong>`
            : `<a href="${prefix}/cars-for-sale/${other.slug ? `${other.slug}/` : ""}?hideHeader=${hideHeader}">${other.name[language]}</a>`,
        );
        const advice = ADVICE.map(
          ({ address, name }) => `<a href="${address(language)}">${name[language]}</a>`,
        );
        return context.html(
          renderPage({
            language,
            title: texts.cars,
            hideHeader,
            otherLanguage: `${otherPrefix}/cars-for-sale/`,
            content: `${linkRow(filters)}<ul class="cards">${shown.map((ad) => card(ad, language)).join("")}</ul>${
              page * ADS_ON_A_PAGE < found.length
                ? `<a class="button" style="display:block" href="${next}">${texts.page}</a>`
                : ""
            }${linkRow(advice)}`,
          }),
        );
      });
    }

    for (const path of [
      `${prefix}/ad/:name{.+-ID[0-9]+\\.html}`,
      `/${language}/ad/:name{.+-ID[0-9]+\\.html}`,
    ]) {
      app.get(path, (context) => {
        const externalID = context.req.param("name")?.match(/-ID(\d+)\.html$/)?.[1] ?? "";
        const ad = ads.get(externalID);
        if (ad === undefined || ad.state === "deleted") {
          return context.html(renderMissing(language), 404);
        }
        const description = ad.description[language].split("\n").map((line) => `<p>${escapeHTML(line)}</p>`);
        const photos = ad.photos.map(
          ({ id }) =>
            `<img src="/thumbnails/${id}-800x600.webp" alt="" style="width:100%;border-radius:12px">`,
        );
        return context.html(
          renderPage({
            language,
            title: ad.title[language],
            otherLanguage: `/${language === "ar" ? "en" : "ar"}/ad/${ad.slug}-ID${ad.externalID}.html`,
            content: `${photos.slice(0, 1).join("")}<p>${renderPrice(ad, language)}</p>${description.join("")}<p class="soft">${texts.openInApp}</p>`,
          }),
        );
      });
    }
  }

  app.get("/tours/:ad{[0-9]+}", (context) => {
    const ad = ads.get(context.req.param("ad"));
    if (ad === undefined) {
      return context.html(renderMissing("en"), 404);
    }
    const rooms = ad.photos.map(
      ({ id }) =>
        `<img src="/thumbnails/${id}-800x600.webp" alt="" loading="lazy" style="height:60vh;aspect-ratio:4/3;scroll-snap-align:center">`,
    );
    return context.html(
      renderPage({
        language: "en",
        title: `${textsIn("en").tour}: ${ad.title.en}`,
        hideHeader: true,
        content: `<div tabindex="0" style="display:flex;overflow-x:auto;scroll-snap-type:x mandatory;border-radius:12px">${rooms.join("")}</div>`,
      }),
    );
  });
  return app;
}
