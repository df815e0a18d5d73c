import type { Hono } from "hono";
import { Desk } from "../backend/desk.ts";
import { roundCents } from "../backend/offers.ts";
import { requireOwnAd } from "../backend/session.ts";
import type { Sandbox } from "../sandbox.ts";
import { renderPage } from "./layout.ts";
import { hidesHeader, renderAmount, shopPages } from "./shop.ts";
import { textsIn } from "./texts.ts";

const FEE_SHARE = 0.01;

/** What a seller owes for an ad that was posted for free against the undertaking. */
export function feePages(sandbox: Sandbox): Hono {
  const desk = new Desk(sandbox);
  return shopPages((app, language) => {
    const texts = textsIn(language);
    app.get("/payment-selection/free-ad-undertaking/:ad", (context) => {
      const price = Number(requireOwnAd(desk, context).ad.extraFields.price) || 0;
      const content = `<div class="panel">
        <div class="row"><span>${texts.price}</span>${renderAmount(price, language)}</div>
        <div class="row total"><span>${texts.feeShare}</span>${renderAmount(roundCents(price * FEE_SHARE), language)}</div>
        <div class="soft">${texts.feeHint}</div>
        <a class="button" href="https://api.whatsapp.com/send">${texts.sendProof}</a>
      </div>`;
      return context.html(
        renderPage({ language, title: texts.fee, hideHeader: hidesHeader(context), content }),
      );
    });
  });
}
