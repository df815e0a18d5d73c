import type { Context } from "hono";
import { Hono } from "hono";
import type { Language } from "../backend/language.ts";
import type { Sandbox } from "../sandbox.ts";
import { articlesIn } from "./articles/index.ts";
import { escapeHTML, renderPage } from "./layout.ts";
import { textsIn } from "./texts.ts";

const readLanguage = (text: string | undefined): Language => (text === "ar" ? "ar" : "en");
export const other = (language: Language): Language => (language === "ar" ? "en" : "ar");

const LANGUAGE = ":language{en|ar}";

interface FormPage {
  path: (language: Language) => string;
  title: "contact" | "sales";
  hint: "contactHint" | "salesHint";
}

const FORMS: FormPage[] = [
  { path: (language) => `/help/${language}/requests/new`, title: "contact", hint: "contactHint" },
  { path: (language) => `/contact-sales/${language}`, title: "sales", hint: "salesHint" },
];

function renderForm({ path, title, hint }: FormPage, language: Language, error = ""): string {
  const texts = textsIn(language);
  return renderPage({
    language,
    title: texts[title],
    otherLanguage: path(other(language)),
    content: `<p class="soft">${texts[hint]}</p>${error && `<p role="alert">${error}</p>`}
    <form method="post">
      <label>${texts.name}<input name="name" autocomplete="name" required></label>
      <label>${texts.email}<input name="email" type="email" autocomplete="email" required></label>
      <label>${texts.message}<textarea name="message" rows="5" required></textarea></label>
      <button>${texts.send}</button>
    </form>`,
  });
}

/** The help centre, its request form and the blog. */
export function helpPages({ store }: Sandbox): Hono {
  const app = new Hono();

  const showArticles = (language: Language, root: string, title: string) =>
    `<ul class="cards">${articlesIn(language)
      .map(
        (article) =>
          `<li><a class="card" href="${root}/${article.slug}"><div><strong>${escapeHTML(article.title)}</strong></div></a></li>`,
      )
      .join("")}</ul>${title}`;

  app.get(`/help/${LANGUAGE}`, (context) => {
    const language = readLanguage(context.req.param("language"));
    const texts = textsIn(language);
    const button = `<a class="button" style="display:block" href="/help/${language}/requests/new">${texts.contact}</a>`;
    return context.html(
      renderPage({
        language,
        title: texts.help,
        otherLanguage: `/help/${other(language)}`,
        content: showArticles(language, `/help/${language}`, button),
      }),
    );
  });

  for (const form of FORMS) {
    for (const language of ["en", "ar"] as const) {
      app.get(form.path(language), (context) => context.html(renderForm(form, language)));
      app.post(form.path(language), async (context) => {
        const sent = await context.req.parseBody();
        const texts = textsIn(language);
        if (!["name", "email", "message"].every((name) => String(sent[name] ?? "").trim())) {
          return context.html(renderForm(form, language, texts.missing), 400);
        }
        store.table<{ id: string; subject: string; fields: object }>("requests").put({
          id: String(store.nextID()),
          subject: form.title,
          fields: sent,
        });
        return context.html(renderPage({ language, title: texts.sent, content: `<p>${texts.sentHint}</p>` }));
      });
    }
  }

  const showArticle = (context: Context, language: Language, otherLanguage: (slug: string) => string) => {
    const article = articlesIn(language).find(({ slug }) => slug === context.req.param("slug"));
    return article === undefined
      ? context.html(renderMissing(language), 404)
      : context.html(renderPage({ ...article, language, otherLanguage: otherLanguage(article.slug) }));
  };
  app.get(`/help/${LANGUAGE}/:slug`, (context) => {
    const language = readLanguage(context.req.param("language"));
    return showArticle(context, language, (slug) => `/help/${other(language)}/${slug}`);
  });

  for (const [root, language] of [
    ["/blog", "en"],
    ["/blog/ar", "ar"],
  ] as const) {
    const otherRoot = language === "ar" ? "/blog" : "/blog/ar";
    app.get(root, (context) =>
      context.html(
        renderPage({
          language,
          title: textsIn(language).blog,
          otherLanguage: otherRoot,
          content: showArticles(language, `/help/${language}`, ""),
        }),
      ),
    );
  }
  return app;
}

export function renderMissing(language: Language): string {
  const texts = textsIn(language);
  return renderPage({
    language,
    title: texts.unknown,
    content: `<p><a href="/help/${language}">${texts.unknownHint}</a></p>`,
  });
}
