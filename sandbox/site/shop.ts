import type { Context } from "hono";
import { Hono } from "hono";
import type { Language } from "../backend/language.ts";
import { Refusal } from "../backend/refusal.ts";
import { renderMissing } from "./help.ts";
import { renderPage } from "./layout.ts";
import { textsIn } from "./texts.ts";

export function renderAmount(value: number, language: Language): string {
  const amount = value.toLocaleString("en", { minimumFractionDigits: 2 });
  return language === "ar" ? `<span>${amount} دولار</span>` : `<span>${amount} USD</span>`;
}

export const hidesHeader = (context: Context) => context.req.query("hideHeader") === "true";

function renderRefusal(language: Language): string {
  const { notYours, notYoursHint } = textsIn(language);
  return renderPage({ language, title: notYours, hideHeader: true, content: `<p>${notYoursHint}</p>` });
}

/** Pages about somebody's money, in both languages. A refusal becomes a page that shows no amounts. */
export function shopPages(addPages: (app: Hono, language: Language, prefix: string) => void): Hono {
  const app = new Hono();
  for (const language of ["en", "ar"] as const) {
    const prefix = language === "ar" ? "/ar" : "";
    const pages = new Hono();
    pages.onError((error) => {
      if (!(error instanceof Refusal)) {
        throw error;
      }
      const page = error.status === 404 ? renderMissing(language) : renderRefusal(language);
      return new Response(page, {
        status: error.status,
        headers: { "content-type": "text/html; charset=utf-8" },
      });
    });
    addPages(pages, language, prefix);
    app.route(prefix || "/", pages);
  }
  return app;
}
